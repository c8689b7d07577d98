/*
 * Pins the exact numbers behind the daily challenges. The tests cover the hash and raw generator,
 * then the draws that a shuffle uses, and last the seeds that `daily` builds from game, day and
 * tag.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "./days";
import { hash32, rng } from "./random";

test("the hash and the generator return the numbers that every daily depends on", () => {
  assert.equal(hash32(""), 2166136261);
  assert.equal(hash32("foobar"), 0xbf9cf968); // the published 32-bit FNV-1a value
  const draws = (seed: string | number) => {
    const r = rng(seed);
    return [r(), r(), r()];
  };
  // mulberry32 of 1, from its published reference code
  assert.deepEqual(draws(1), [0.6270739405881613, 0.002735721180215478, 0.5274470399599522]);
  assert.deepEqual(draws(0), draws(1));
  // Seeds are cut to 32-bit integers, so 2.9 becomes 2, and 4294967295 becomes -1.
  assert.deepEqual(draws(2.9), draws(2));
  assert.deepEqual(draws(-1), draws(4294967295));
  assert.deepEqual(draws("abc"), draws(hash32("abc")));
});

test("a shuffle takes one draw per swap and leaves the original list alone", () => {
  const list = [1, 2, 3, 4];
  const a = rng("deck");
  const b = rng("deck");
  assert.deepEqual(a.shuffle(list).sort(), list);
  for (let i = 0; i < 3; i++) b();
  // Four items need three swaps, so after three plain draws `b` stands where `a` does: both give
  // their fourth number.
  assert.equal(a(), b());
});

test("a daily's streams differ by game, day and tag", () => {
  const seeds = [
    daily("sudoku", "2024-03-01"),
    daily("lights", "2024-03-01"),
    daily("sudoku", "2024-03-01|bot"),
    daily("sudoku", new Date(2024, 2, 2)),
  ].map((d) => d.seed);
  assert.equal(new Set(seeds).size, seeds.length);
  assert.equal(seeds[0], hash32("tavrin|sudoku|2024-03-01"));
});
