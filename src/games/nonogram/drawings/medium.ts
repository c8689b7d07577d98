/** The pictures of 10 x 10 cells; `pictures.ts` explains the format. */
export const MEDIUM = `
teapot | قوری | Teapot | 茶壶 | Teekanne | Tetera | Czajniczek | Théière | إبريق شاي | चायदानी
....yy....
...bbbb...
..bbbbbb..
b.bbbbbbbb
bbbbbbbb.b
.bbbbbbb.b
.bbbbbbbbb
..bbbbbb..
..bbbbbb..
...BBBB...

ladybug | کفشدوزک | Ladybird | 瓢虫 | Marienkäfer | Mariquita | Biedronka | Coccinelle | دعسوقة | लेडीबर्ड
..k....k..
...kkkk...
..kkkkkk..
.rrrkkrrr.
rrkrkkrkrr
rrrrkkrrrr
rkrrkkrrkr
rrrrkkrrrr
.rkrkkrkr.
..rrkkrr..

pomegranate | انار | Pomegranate | 石榴 | Granatapfel | Granada | Granat | Grenade | رمانة | अनार
..R.RR.R..
..RRRRRR..
..rrrrrr..
.rrrrrrrr.
rrrrccccrr
rrrcRpRpcr
rrrcpRpRcr
rrrrcRpcrr
.rrrrccrr.
..rrrrrr..

clock | ساعت زنگ‌دار | Alarm clock | 闹钟 | Wecker | Despertador | Budzik | Réveil | منبّه | अलार्म घड़ी
.rr....rr.
rr.rrrr.rr
..riiiir..
.riikiiir.
.riikiiir.
.riikkkir.
.riiiiiir.
..riiiir..
...rrrr...
..rr..rr..

balloon | بالن | Hot-air balloon | 热气球 | Heißluftballon | Globo aerostático | Balon | Montgolfière | منطاد | गर्म हवा का गुब्बारा
..rryyrr..
.rryyyyrr.
rrryyyyrrr
rrryyyyrrr
rrryyyyrrr
.rryyyyrr.
..rryyrr..
...N..N...
...NNNN...
...NNNN...

doughnut | دونات | Doughnut | 甜甜圈 | Donut | Dónut | Donut | Donut | دونات | डोनट
..pppppp..
.pypppbpp.
pppptppppp
pbp....pyp
ppp....ppp
pyp....ptp
pptp..pppp
npppypbppn
.nppppppn.
..nnnnnn..

fox | روباه | Fox | 狐狸 | Fuchs | Zorro | Lis | Renard | ثعلب | लोमड़ी
oo......oo
oNo....oNo
oooooooooo
oooooooooo
ookooookoo
iiooooooii
.iiooooii.
..iiooii..
...ikki...
....ii....

kite | بادبادک | Kite | 风筝 | Drachen | Cometa | Latawiec | Cerf-volant | طائرة ورقية | पतंग
....rr....
...rryy...
..rrryyy..
.rrrryyyy.
.bbbbgggg.
..bbbggg..
...bbgg...
....bg....
....N.....
...PNP....

cactus | کاکتوس | Cactus | 仙人掌 | Kaktus | Cactus | Kaktus | Cactus | صبّار | कैक्टस
....PP....
....gg....
....gg..g.
.g..gg..g.
.g..gg.gg.
.gggggg...
....gg....
..OOOOOO..
..OOOOOO..
...OOOO...

burger | همبرگر | Burger | 汉堡 | Burger | Hamburguesa | Burger | Burger | برغر | बर्गर
..nnnnnn..
.ncnncnnn.
nnnncnnncn
nnnnnnnnnn
glglglglgl
.rrrrrrrr.
NNNNNNNNNN
yyyNNyyNyy
nnnnnnnnnn
.nnnnnnnn.

whale | نهنگ | Whale | 鲸鱼 | Wal | Ballena | Wieloryb | Baleine | حوت | व्हेल
......a.a.
.......a..
.......a..
b.b.......
bbb..bbbb.
.b..bbbbbb
.bbbbbbbkb
.bbbbbbbbb
..iiiiiii.
...iiiii..

lantern | فانوس کاغذی | Paper lantern | 灯笼 | Lampion | Farolillo | Lampion | Lampion | فانوس ورقي | कंदील
....kk....
...yyyy...
..rrrrrr..
.rryrryrr.
rrryrryrrr
rrryrryrrr
.rryrryrr.
..rrrrrr..
...yyyy...
....yy....

pineapple | آناناس | Pineapple | 菠萝 | Ananas | Piña | Ananas | Ananas | أناناس | अनानास
..G.GG.G..
...GGGG...
..GGGGGG..
....GG....
..yOyyOy..
.yyyOOyyy.
.OyOyyOyO.
.yOyyyyOy.
.OyOyyOyO.
..yyOOyy..

owl | جغد | Owl | 猫头鹰 | Eule | Búho | Sowa | Hibou | بومة | उल्लू
n........n
nnnnnnnnnn
nyyynnyyyn
nykynnykyn
nyyyooyyyn
nnnnoonnnn
nncncncnnn
.ncncncnn.
.nnnnnnnn.
..oo..oo..

rocket | موشک | Rocket | 火箭 | Rakete | Cohete | Rakieta | Fusée | صاروخ | रॉकेट
....rr....
...rrrr...
...iiii...
..iiaaii..
..iiaaii..
..iiiiii..
.riiiiiir.
rriiiiiirr
rr.oyyo.rr
....oo....

bulb | لامپ | Light bulb | 灯泡 | Glühbirne | Bombilla | Żarówka | Ampoule | مصباح كهربائي | बल्ब
...yyyy...
..yyyyyy..
.yyiyyyyy.
.yiyyyyyy.
.yyyyyyyy.
..yyyyyy..
...yyyy...
...ssss...
...SSSS...
....SS....

sprouts | سبزهٔ عید | Nowruz sprouts | 诺鲁孜青苗 | Nouruz-Grün | Brotes de Nouruz | Kiełki na Nouruz | Pousses de Norouz | خضرة النوروز | नवरोज़ की हरियाली
g.g..g..g.
g.gg.gg.gg
glgglgglgg
glgglgglgg
glgglgglgg
rrrrPPrrrr
glgrPPrlgg
glgglgglgg
.iiiiiiii.
..iiiiii..

snail | حلزون | Snail | 蜗牛 | Schnecke | Caracol | Ślimak | Escargot | حلزون | घोंघा
........c.
..OOO...cc
.OyyyO..kc
OyOOOyO.cc
OyOyOyO.cc
OyOyyyO.cc
.OyOOO.ccc
..OOO.cccc
cccccccccc
.cccccccc.

cupcake | کاپ‌کیک | Cupcake | 纸杯蛋糕 | Cupcake | Magdalena | Babeczka | Cupcake | كب كيك | कपकेक
....rr....
...prrp...
..pppppp..
.ppyppppp.
.ppppptpp.
ppbppppppp
pppppyppbp
.NnNnnNnN.
.NnNnnNnN.
..NnnnnN..

scissors | قیچی | Scissors | 剪刀 | Schere | Tijeras | Nożyczki | Ciseaux | مقص | कैंची
ss......ss
sss....sss
.sss..sss.
..ssssss..
...sSSs...
...rrrr...
.rrrrrrrr.
rr..rr..rr
rr..rr..rr
.rrr..rrr.

rainbow | رنگین‌کمان | Rainbow | 彩虹 | Regenbogen | Arcoíris | Tęcza | Arc-en-ciel | قوس قزح | इंद्रधनुष
...rrrr...
.rroooorr.
.rooyyoor.
rooyggyoor
royggggyor
royg..gyor
royg..gyor
iiii..iiii
iiiii.iiii
.iii...ii.

frog | قورباغه | Frog | 青蛙 | Frosch | Rana | Żaba | Grenouille | ضفدع | मेंढक
.gg....gg.
gkig..gkig
gggggggggg
gggggggggg
grggggggrg
ggrrrrrrgg
.gggggggg.
..gccccg..
.ggccccgg.
ggg.gg.ggg

pumpkin | کدو تنبل | Pumpkin | 南瓜灯 | Kürbis | Calabaza | Dynia | Citrouille | يقطينة | कद्दू
....GG....
.oooGGooo.
oooooooooo
ookooookoo
okkkookkko
oooooooooo
okokokokko
ookkkkkkoo
oooooooooo
.oooooooo.

banana | موز | Banana | 香蕉 | Banane | Plátano | Banan | Banane | موزة | केला
........NN
........yy
.......yyy
.......yyy
......yyyy
.....yyyY.
N..yyyyyY.
yyyyyyyY..
.yyyyYY...
..YYY.....

bus | اتوبوس | Bus | 公交车 | Bus | Autobús | Autobus | Bus | حافلة | बस
.yyyyyyyy.
yyyyyyyyyy
yaayaayaay
yaayaayaay
yaayaayaay
yyyyyyyyyy
rrrrrrrrrr
yyyyyyyyyy
ykkyyyykky
.kk....kk.

rabbit | خرگوش | Rabbit | 兔子 | Hase | Conejo | Królik | Lapin | أرنب | ख़रगोश
.ss....ss.
.sp....ps.
.sp....ps.
.sps..sps.
.ssssssss.
ssssssssss
ssksssskss
ssssppssss
.ssiiiiss.
..ssssss..

hyacinth | سنبل | Hyacinth | 风信子 | Hyazinthe | Jacinto | Hiacynt | Jacinthe | ياقوتية | हायसिंथ
....vv....
...vpvv...
...vvvp...
..pvvpvv..
..vvvvvv..
G..vpvv..G
GG.vvvv.GG
.GG.gg.GG.
..OOOOOO..
...OOOO...

pizza | پیتزا | Pizza | 披萨 | Pizza | Pizza | Pizza | Pizza | بيتزا | पिज़्ज़ा
nnnnnnnnnn
OyyyyyyyyO
.yyrryyyy.
.yyrryryy.
..yyyyrr..
..ygyyyy..
...yrry...
...yrry...
....yy....
....yy....

camera | دوربین | Camera | 相机 | Kamera | Cámara | Aparat | Appareil photo | كاميرا | कैमरा
...KKKK...
KKKKKKKKKK
KrKKssKKyK
KKKsaasKKK
KKsabbasKK
KKsabbasKK
KKKsaasKKK
KKKKssKKKK
KKKKKKKKKK
.KKKKKKKK.

crab | خرچنگ | Crab | 螃蟹 | Krabbe | Cangrejo | Krab | Crabe | سلطعون | केकड़ा
.rr....rr.
rr......rr
rr.k..k.rr
.r.r..r.r.
.rrrrrrrr.
..rrrrrr..
.rrrrrrrr.
r.rrrrrr.r
r.r.rr.r.r
..r....r..

mountain | کوه | Mountain | 雪山 | Berg | Montaña | Góra | Montagne | جبل | पहाड़
....ii....
...iiii...
...isii...
..iisisi..
..issssi..
.sssSsssS.
.sSsssSss.
sssSsssSss
GGgGGGGgGG
gGGGgGGGgG

grapes | انگور | Grapes | 葡萄 | Weintrauben | Uvas | Winogrona | Raisin | عنب | अंगूर
....NN....
...GGNG...
..GGGGGG..
.vVvvVvvV.
.vvvVvvVv.
..VvvvVv..
..vvVvvv..
...vvvV...
...Vvv....
....v.....

bee | زنبور عسل | Bee | 蜜蜂 | Biene | Abeja | Pszczoła | Abeille | نحلة | मधुमक्खी
...a..a...
..aaa.aaa.
..aaa.aaa.
...aaaaa..
.yykyykyk.
ykykyykykk
yyykyykykk
yyykyykykk
.yykyykyk.
..ykyyky..

fir | درخت کریسمس | Christmas tree | 圣诞树 | Weihnachtsbaum | Árbol de Navidad | Choinka | Sapin de Noël | شجرة الميلاد | क्रिसमस ट्री
....yy....
....GG....
...GGrG...
..GGGGGG..
...GyGG...
..GGGGrG..
.GrGGGGGG.
GGGGGyGGGG
....NN....
....NN....

coffee-pot | قهوه‌جوش | Coffee pot | 咖啡壶 | Kaffeekanne | Cafetera | Dzbanek do kawy | Cafetière | دلّة | कॉफ़ी की केतली
......Y...
.....YYY..
....YYYYY.
YY..YrrrYY
.YYYYYYY.Y
..YYYYYY.Y
....YYYY.Y
...YrYrYYY
..YYYYYYY.
..YYYYYYY.

dog | سگ | Dog | 小狗 | Hund | Perro | Pies | Chien | كلب | कुत्ता
..nnnnnn..
NNnnnnnnNN
NNnnnnnnNN
NNknnnnkNN
NNnnccnnNN
.NcckkccN.
..cckkcc..
..cccccc..
...cPPc...
....PP....

moon | ماه و ستاره | Moon and star | 月亮和星星 | Mond und Stern | Luna y estrella | Księżyc i gwiazda | Lune et étoile | قمر ونجمة | चाँद और तारा
....yyyy..
..yyyy....
.yyyy.....
.yyy...Y..
yyyy..YYY.
yyyy...Y..
.yyyy.....
.yyyyy...y
..yyyyyyyy
....yyyyy.

watermelon | هندوانه | Watermelon | 西瓜 | Wassermelone | Sandía | Arbuz | Pastèque | بطيخة | तरबूज़
....rr....
...rrrr...
...rkrr...
..rrrrkr..
..rrrrrr..
.rkrrkrrr.
.rrrrrrrr.
rrrkrrrkrr
iiiiiiiiii
GGGGGGGGGG

octopus | هشت‌پا | Octopus | 章鱼 | Krake | Pulpo | Ośmiornica | Pieuvre | أخطبوط | ऑक्टोपस
...PPPP...
..PPPPPP..
.PPPPPPPP.
.PikPPikP.
.PPPPPPPP.
.PPPPPPPP.
PPPPPPPPPP
P.PP..PP.P
P.P.PP.P.P
..P.PP.P..

egg | نیمرو | Fried egg | 煎蛋 | Spiegelei | Huevo frito | Jajko sadzone | Œuf au plat | بيضة مقلية | तला हुआ अंडा
..kkkkkk..
.kiiiiiik.
kiiiiiiiik
kiiyyyiiik
kiiyyyyiik
kiiiyyyiik
.kiiiiiik.
..kkkkkk..
....kk....
....kk....

fire | آتش | Campfire | 篝火 | Lagerfeuer | Hoguera | Ognisko | Feu de camp | نار المخيم | अलाव
....r.....
...rr..r..
..rror.r..
..roorrr..
.rrooorrr.
.royyoorr.
.royyyyor.
..ryyyyr..
nn.NNNN.nn
NNnnNNnnNN

diya | چراغ روغنی | Oil lamp | 油灯 | Öllampe | Lámpara de aceite | Lampka oliwna | Lampe à huile | سراج | दीया
.....o....
....oo....
....oyo...
...oyyo...
....yy....
O...kk...O
OOOOOOOOOO
.OyOOyOOyO
..OOOOOO..
...OOOO...

sheep | گوسفند | Sheep | 绵羊 | Schaf | Oveja | Owca | Mouton | خروف | भेड़
..........
.iii......
iiiii.ii..
kk.iiiiii.
kkkiiiiiii
kkiiiiiiii
..iiiiiiii
..iiiiiii.
..k.k.k.k.
..k.k.k.k.

hammer | چکش | Hammer | 锤子 | Hammer | Martillo | Młotek | Marteau | مطرقة | हथौड़ा
..SSSSSS..
SSSSSSSSS.
SSSSSSSSS.
.S..nn.SS.
....nn....
....nn....
....nn....
....nn....
....NN....
....NN....

goldfish | ماهی قرمز | Goldfish | 金鱼 | Goldfisch | Pez dorado | Złota rybka | Poisson rouge | سمكة ذهبية | सुनहरी मछली
..ssssss..
...s..s...
..saaaas..
.saaaaaas.
saaoooaoas
saokooooas
saaoooaoas
saaaaaaaas
.sGaaGaas.
..ssssss..

cake | کیک تولد | Birthday cake | 生日蛋糕 | Geburtstagstorte | Tarta de cumpleaños | Tort urodzinowy | Gâteau d’anniversaire | كعكة عيد ميلاد | जन्मदिन का केक
...o..o...
...y..y...
...i..i...
.pppppppp.
.pcppcppc.
.cccccccc.
pppppppppp
pccppcpccp
cccccccccc
ssssssssss

panda | پاندا | Panda | 熊猫 | Panda | Panda | Panda | Panda | باندا | पांडा
kk......kk
kkiiiiiikk
.iiiiiiii.
iikkiikkii
ikkkiikkki
ikkiiiikki
iiiikkiiii
iiiiiiiiii
.iiikkiii.
..iiiiii..

palm | نخل | Palm tree | 棕榈树 | Palme | Palmera | Palma | Palmier | نخلة | ताड़ का पेड़
..GG..GGG.
.GGGGGGGGG
GG.gGGg.GG
G.gGnnGg.G
..G.nn.G..
..G.nn....
....nn....
...nnn....
...nn.....
cccccccccc

watering-can | آب‌پاش | Watering can | 洒水壶 | Gießkanne | Regadera | Konewka | Arrosoir | مرشّة | झारी
.....ttt..
....t...t.
tt..t...t.
.tt.tttttt
..tttttttt
...ttttttt
....tttttt
a...tttttt
.a..tttttt
a.a.tttttt

painted-egg | تخم‌مرغ رنگی | Painted egg | 彩蛋 | Buntes Ei | Huevo pintado | Pisanka | Œuf peint | بيضة ملوّنة | रंगीन अंडा
....pp....
...pppp...
..yyyyyy..
.ytyttyty.
.tttttttt.
pptppppttp
pppppppppp
.yyyyyyyy.
.tyttttyt.
..tttttt..

lotus | نیلوفر آبی | Lotus | 莲花 | Lotusblume | Flor de loto | Lotos | Lotus | لوتس | कमल
....pp....
...pppp...
.p.pPPp.p.
.pppPPppp.
pppPppPppp
PppPppPppP
.PppPPppP.
..PPPPPP..
GGGGGGGGGG
.gggggggg.
`;
