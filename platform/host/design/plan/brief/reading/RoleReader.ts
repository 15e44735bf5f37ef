import type { Signs } from './signsOf'

/** What a word of a brief is for. */
export const roles = ['told', 'leftOut', 'headline', 'begins', 'goesOn'] as const
export type Role = (typeof roles)[number]

export interface Lesson extends Signs {
  readonly roles: readonly Role[]
}

const count = roles.length
const [told, headline, begins, goesOn] = (['told', 'headline', 'begins', 'goesOn'] as const).map((role) =>
  roles.indexOf(role),
) as [number, number, number, number]

const rounds = 16
const pace = 0.1
const impossible = -30
/** A wish on the page can be deleted, but a line that is missing there may go unnoticed: so much a word has to be surer to be a wish. */
const doubt = 0.1
/** How sure it has to be that a message brings no headline. */
const withoutHeadline = 2

/** A weight for every sign and every choice that it may speak for. */
class Weights {
  private readonly places = new Map<string, number>()
  private readonly single = new Set<string>()
  private weights = new Float64Array()

  constructor(private readonly choices: number) {}

  /** A sign that only one word has tells nothing about others. */
  note(signs: readonly string[]): void {
    for (const sign of signs)
      if (!this.places.has(sign) && this.single.delete(sign)) this.places.set(sign, this.places.size * this.choices)
      else if (!this.places.has(sign)) this.single.add(sign)
  }

  /** Once all signs are noted. */
  begin(): void {
    this.weights = new Float64Array(this.places.size * this.choices)
    this.single.clear()
  }

  placesOf(signs: readonly string[]): readonly number[] {
    return signs.flatMap((sign) => this.places.get(sign) ?? [])
  }

  /** Adds what these signs say of each choice to the numbers from here on. */
  addTo(numbers: Float64Array, from: number, places: readonly number[]): void {
    for (const place of places)
      for (let choice = 0; choice < this.choices; choice++) numbers[from + choice]! += this.weights[place + choice]!
  }

  shift(places: readonly number[], choice: number, by: number): void {
    if (Math.abs(by) > 1e-4) for (const place of places) this.weights[place + choice]! += by
  }
}

interface Places {
  readonly words: readonly (readonly number[])[]
  readonly steps: readonly (readonly number[] | undefined)[]
}

/**
 * Learns from lessons what words are for. The roles of a message are a chain, as likely as the signs of each word and of each step to
 * the next make it (a conditional random field).
 */
export class RoleReader {
  private readonly words = new Weights(count)
  private readonly steps = new Weights(count * count)

  private constructor() {}

  /** Learns piece by piece: each is done in a moment, all of them take a second or two. */
  static *taught(lessons: readonly Lesson[]): Generator<undefined, RoleReader> {
    const reader = new RoleReader()
    for (const { words, steps } of lessons) {
      for (const signs of words) reader.words.note(signs)
      for (const signs of steps) if (signs) reader.steps.note(signs)
      yield
    }
    reader.words.begin()
    reader.steps.begin()
    const all: { readonly places: Places; readonly wanted: readonly number[]; doubt: number }[] = []
    for (const lesson of lessons) {
      const wanted = lesson.roles.map((role) => roles.indexOf(role))
      all.push({ places: reader.placesOf(lesson), wanted, doubt: 1 })
      yield
    }
    for (let round = 0; round < rounds; round++)
      for (let turn = 0; turn < all.length; turn++) {
        // Steps of a large prime number take each of them once, in another order than they were written in.
        const lesson = all[(turn * 7919 + round) % all.length]!
        // What is known by now is only repeated now and then.
        if (lesson.doubt > 0.05 || round % 4 === 0)
          lesson.doubt = reader.learn(lesson.places, lesson.wanted, pace / (1 + round / 10))
        yield
      }
    return reader
  }

  private placesOf(signs: Signs): Places {
    return {
      words: signs.words.map((each) => this.words.placesOf(each)),
      steps: signs.steps.map((each) => each && this.steps.placesOf(each)),
    }
  }

  /** What speaks for each role of a word, and for each step between two roles. */
  private weigh({ words, steps }: Places): { readonly own: Float64Array; readonly step: Float64Array } {
    const own = new Float64Array(words.length * count)
    const step = new Float64Array(words.length * count * count)
    for (const [word, places] of words.entries()) {
      this.words.addTo(own, word * count, places)
      this.steps.addTo(step, word * count * count, steps[word] ?? [])
      for (let last = 0; last < count; last++)
        for (let role = 0; role < count; role++) {
          const isOnPage = last === begins || last === goesOn
          const isPossible = role === goesOn ? isOnPage : steps[word] || (last === role && role !== begins)
          if (!isPossible) step[(word * count + last) * count + role] = impossible
        }
    }
    own[goesOn] = impossible
    return { own, step }
  }

  /** Shifts the weights towards what is wanted, by how unlikely it was. Gives the greatest doubt about a word. */
  private learn(places: Places, wanted: readonly number[], pace: number): number {
    const length = wanted.length
    const { own, step } = this.weigh(places)
    for (const all of [own, step]) for (let place = 0; place < all.length; place++) all[place] = Math.exp(all[place]!)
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
    let doubt = 0
    const likely = new Float64Array(count)
    const pairs = new Float64Array(count * count)
    for (let word = 0; word < length; word++) {
      for (let role = 0; role < count; role++) likely[role] = before[word * count + role]! * after[word * count + role]!
      const signs = places.words[word]!
      const size = pace / (sumOf(likely) * Math.sqrt(signs.length))
      const right = wanted[word]!
      doubt = Math.max(doubt, 1 - likely[right]! / sumOf(likely))
      for (let role = 0; role < count; role++)
        this.words.shift(signs, role, (role === right ? size * sumOf(likely) : 0) - size * likely[role]!)
      const between = places.steps[word]
      if (word === 0 || !between) continue
      for (let last = 0; last < count; last++)
        for (let role = 0; role < count; role++) {
          const place = word * count + role
          pairs[last * count + role] =
            before[(word - 1) * count + last]! *
            step[(word * count + last) * count + role]! *
            own[place]! *
            after[place]!
        }
      const all = sumOf(pairs)
      const taken = wanted[word - 1]! * count + right
      for (let pair = 0; pair < count * count; pair++)
        this.steps.shift(between, pair, (pace / 2) * (Number(pair === taken) - pairs[pair]! / all))
    }
    return doubt
  }

  /** The likeliest roles with at most one headline: all others are there twice, before and after it. */
  read(signs: Signs): readonly Role[] {
    const length = signs.words.length
    if (length === 0) return []
    const { own, step } = this.weigh(this.placesOf(signs))
    const best = new Float64Array(length * stages.length).fill(Number.NEGATIVE_INFINITY)
    const from = new Int32Array(best.length)
    for (let word = 0; word < length; word++)
      for (const [stage, role] of stages.entries()) {
        const place = word * stages.length + stage
        if (word === 0) best[place] = stage <= turning ? 0 : Number.NEGATIVE_INFINITY
        else
          for (const [last, former] of stages.entries()) {
            if (stage > turning ? last < turning : stage < turning ? last >= turning : last > turning) continue
            const sum = best[(word - 1) * stages.length + last]! + step[(word * count + former) * count + role]!
            if (sum > best[place]!) [best[place], from[place]] = [sum, last]
          }
        best[place]! += own[word * count + role]! - (role === told ? doubt : 0)
      }
    const ends = [...best.slice(-stages.length)].map((sum, stage) => sum - (stage < turning ? withoutHeadline : 0))
    let stage = ends.indexOf(Math.max(...ends))
    const found: Role[] = []
    for (let word = length - 1; word >= 0; word--) {
      found.unshift(roles[stages[stage]!]!)
      stage = from[word * stages.length + stage]!
    }
    return found
  }
}

const others = roles.flatMap((_, role) => (role === headline ? [] : [role]))
const stages = [...others, headline, ...others]
const turning = others.length

/** The numbers of a word shrink with each word before it; only how they compare counts. */
function level(all: Float64Array, word: number): void {
  const own = all.subarray(word * count, (word + 1) * count)
  const sum = sumOf(own)
  for (let role = 0; role < count; role++) own[role]! /= sum
}

function sumOf(numbers: Float64Array): number {
  let sum = 0
  for (const number of numbers) sum += number
  return sum
}
