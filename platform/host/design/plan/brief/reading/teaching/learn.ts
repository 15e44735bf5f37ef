import { count, roles, type Weights, weigh } from '../rolesOf'
import { stepSigns, wordSigns } from '../signsOf'
import type { Lesson } from './lessons'

const rounds = 15
/** The average of the last rounds counts: a single one leans to what it has seen last. */
const counted = 10
const pace = 0.03

/** Finds the weights that make the marked roles the likeliest ones, by shifting them a little with each brief. */
export function learn(lessons: readonly Lesson[]): Weights {
  const weights = { words: new Float32Array(wordSigns * count), steps: new Float32Array(stepSigns * count * count) }
  const average = { words: new Float32Array(weights.words.length), steps: new Float32Array(weights.steps.length) }
  for (let round = 0; round < rounds; round++) {
    // Steps of a large prime number take each of them once, in another order than they were written in.
    for (let turn = 0; turn < lessons.length; turn++)
      follow(lessons[(turn * 7919 + round) % lessons.length]!, weights, pace / (1 + round / 10))
    if (round < rounds - counted) continue
    for (const part of ['words', 'steps'] as const)
      for (const [place, weight] of weights[part].entries()) average[part][place]! += weight / counted
  }
  return average
}

/** Shifts the weights towards what is marked, by how unlikely it was. */
function follow(lesson: Lesson, weights: Weights, pace: number): void {
  const length = lesson.words.length
  const { own, step } = weigh(lesson, weights)
  for (const all of [own, step]) for (let place = 0; place < all.length; place++) all[place] = Math.exp(all[place]!)
  // In how many ways each role of a word may have come about, and how many lead on from it.
  const [before, after] = [new Float64Array(length * count), new Float64Array(length * count)]
  for (let word = 0; word < length; word++) {
    for (let role = 0; role < count; role++) {
      let ways = word === 0 ? 1 : 0
      for (let last = 0; word > 0 && last < count; last++)
        ways += before[(word - 1) * count + last]! * step[(word * count + last) * count + role]!
      before[word * count + role] = ways * own[word * count + role]!
    }
    level(before, word)
  }
  for (let word = length - 1; word >= 0; word--) {
    for (let role = 0; role < count; role++) {
      let ways = word === length - 1 ? 1 : 0
      for (let next = 0; word < length - 1 && next < count; next++) {
        const place = (word + 1) * count + next
        ways += after[place]! * own[place]! * step[((word + 1) * count + role) * count + next]!
      }
      after[word * count + role] = ways
    }
    level(after, word)
  }
  const wanted = lesson.roles.map((role) => roles.indexOf(role))
  const likely = new Float64Array(count)
  const pairs = new Float64Array(count * count)
  for (const [word, signs] of lesson.words.entries()) {
    for (let role = 0; role < count; role++) likely[role] = before[word * count + role]! * after[word * count + role]!
    shift(weights.words, signs, likely, wanted[word]!, pace / Math.sqrt(signs.length))
    const between = lesson.steps[word]
    if (word === 0 || !between) continue
    for (let pair = 0; pair < pairs.length; pair++) {
      const [last, place] = [Math.floor(pair / count), word * count + (pair % count)]
      const ways = before[(word - 1) * count + last]! * step[word * pairs.length + pair]!
      pairs[pair] = ways * own[place]! * after[place]!
    }
    shift(weights.steps, between, pairs, wanted[word - 1]! * count + wanted[word]!, pace)
  }
}

function shift(weights: Float32Array, signs: readonly number[], likely: Float64Array, wanted: number, pace: number) {
  const all = sumOf(likely)
  for (const [choice, ways] of likely.entries()) {
    const by = pace * (Number(choice === wanted) - ways / all)
    if (Math.abs(by) > 1e-5) for (const sign of signs) weights[sign * likely.length + choice]! += by
  }
}

/** The numbers of a word shrink with each word before it; only how they compare counts. */
function level(all: Float64Array, word: number): void {
  const own = all.subarray(word * count, (word + 1) * count)
  const sum = sumOf(own)
  for (let role = 0; role < count; role++) own[role]! /= sum
}

const sumOf = (numbers: Float64Array): number => numbers.reduce((sum, number) => sum + number, 0)
