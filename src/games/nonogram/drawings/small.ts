/** The pictures of 5 x 5 cells; `pictures.ts` explains the format. */
export const SMALL = `
heart | قلب | Heart | 爱心 | Herz | Corazón | Serce | Cœur | قلب | दिल
.r.r.
rrrrr
rrrrr
.rrr.
..r..

apple | سیب | Apple | 苹果 | Apfel | Manzana | Jabłko | Pomme | تفاحة | सेब
...g.
.rNr.
rrrrr
rrrrr
.rrr.

house | خانه | House | 房子 | Haus | Casa | Dom | Maison | بيت | घर
..R..
.RRR.
RRRRR
.cNc.
.cNc.

sun | خورشید | Sun | 太阳 | Sonne | Sol | Słońce | Soleil | شمس | सूरज
y.y.y
.yyy.
yyoyy
.yyy.
y.y.y

tree | درخت | Tree | 大树 | Baum | Árbol | Drzewo | Arbre | شجرة | पेड़
..g..
.ggg.
ggggg
..N..
..N..

duck | اردک | Duck | 鸭子 | Ente | Pato | Kaczka | Canard | بطة | बत्तख़
.yy..
oky..
.yy.y
.yyyy
aaaaa

boat | قایق | Boat | 小船 | Boot | Barca | Łódka | Barque | قارب | नाव
..N..
.iNr.
iiNrr
NNNNN
.NNN.

mushroom | قارچ | Mushroom | 蘑菇 | Pilz | Seta | Grzyb | Champignon | فطر | मशरूम
.rrr.
rirri
rrrrr
..c..
..c..

ice-cream | بستنی | Ice cream | 冰淇淋 | Eis | Helado | Lody | Glace | آيس كريم | आइसक्रीम
.ppp.
ppppp
nnnnn
.nnn.
..n..

mug | فنجان | Mug | 杯子 | Tasse | Taza | Kubek | Tasse | كوب | मग
bbb..
bbbbb
bbb.b
bbbbb
bbb..

gift | هدیه | Gift | 礼物 | Geschenk | Regalo | Prezent | Cadeau | هدية | तोहफ़ा
.r.r.
bbrbb
rrrrr
bbrbb
bbrbb

strawberry | توت‌فرنگی | Strawberry | 草莓 | Erdbeere | Fresa | Truskawka | Fraise | فراولة | स्ट्रॉबेरी
.GGG.
rrGrr
ryryr
.rrr.
..r..

flower | گل | Flower | 花朵 | Blume | Flor | Kwiatek | Fleur | زهرة | फूल
.p.p.
ppypp
.p.p.
..g..
.gg..

shirt | تی‌شرت | T-shirt | T恤 | T-Shirt | Camiseta | Koszulka | T-shirt | قميص | टी-शर्ट
bb.bb
bbbbb
.bbb.
.bbb.
.bbb.

car | ماشین | Car | 汽车 | Auto | Coche | Samochód | Voiture | سيارة | कार
.....
.aaa.
rrrrr
yrrrr
.k.k.

key | کلید | Key | 钥匙 | Schlüssel | Llave | Klucz | Clé | مفتاح | चाबी
.YYY.
.Y.Y.
.YYY.
..Y..
..YY.

umbrella | چتر | Umbrella | 雨伞 | Regenschirm | Paraguas | Parasol | Parapluie | مظلة | छाता
.vpv.
vvpvv
v.N.v
..N..
.NN..

crown | تاج | Crown | 皇冠 | Krone | Corona | Korona | Couronne | تاج | मुकुट
y.y.y
yyyyy
yyryy
yyyyy
YYYYY

lamp | آباژور | Table lamp | 台灯 | Tischlampe | Lámpara | Lampka | Lampe | مصباح | लैंप
.yyy.
.yyy.
yyyyy
..N..
.NNN.

cherries | گیلاس | Cherries | 樱桃 | Kirschen | Cerezas | Czereśnie | Cerises | كرز | चेरी
..G..
.G.G.
.G.G.
rr.rr
rr.rr

carrot | هویج | Carrot | 胡萝卜 | Karotte | Zanahoria | Marchewka | Carotte | جزرة | गाजर
.g.g.
..g..
.ooo.
.ooo.
..o..

chick | جوجه | Chick | 小鸡 | Küken | Pollito | Kurczaczek | Poussin | كتكوت | चूज़ा
.yyy.
ykyky
yyoyy
yyyyy
.o.o.

tulip | لاله | Tulip | 郁金香 | Tulpe | Tulipán | Tulipan | Tulipe | توليب | ट्यूलिप
r.r.r
rrrrr
.rrr.
g.g.g
.ggg.
`;
