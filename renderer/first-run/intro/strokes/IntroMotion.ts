import { lerp } from 'basics/numbers'
import { approach, type Random } from '../curves'
import type { IntroTuning } from './introTuning'
import type { Lanes } from './packSegments'

/** What makes one ring the same ring again: hand it to a motion and its lines end up in that ring. */
export interface RingHandOff extends Lanes, RingWeather {
  readonly flow0: number
  readonly spin0?: number
}

interface RingWeather {
  /** A unit vector. */
  readonly wind: readonly [x: number, y: number]
  /** The sense in which the ring turns. */
  readonly turn: 1 | -1
  /** Of the shaders' own chance. */
  readonly seed: number
}

/** A drawing's lines on their way between the ring and the paper. */
export interface IntroMotion extends Lanes, RingWeather {
  /** How many segments fly. */
  readonly n: number
  /** Clocks of the air and of the ring's bumps. */
  readonly flow: number
  readonly drift: number
  readonly spin: number
  /** 0 in the ring, 1 in the drawing. */
  readonly s: number
  readonly goal: 0 | 1
  /** Seconds from 0 to 1. */
  readonly seconds: number
  /** The lines' opacity, 0 to 1. */
  readonly appear: number
  readonly fromBelow: boolean
  /** 0 to 1 while a ring winds up to form a drawing elsewhere; nothing in other motions. */
  readonly gather?: number
}

/** Seconds in which a ring winds up, and the share of it after which its lines set out for the drawing. */
const loosen = 1.5
const looseEnough = 0.6
const appearSeconds = 0.6
/** Above this, lines that leave a drawing come loose; below, they wind outward. */
export const looseUntil = 0.42

type Start = Pick<IntroMotion, 'n' | 'lanes' | 'phases'>

const anySpin = (random: Random) => 6.28 * random()

function newWeather(random: Random): RingWeather & { flow: number } {
  const angle = lerp(-0.5, 0.5, random()) + (random() < 0.5 ? Math.PI : 0)
  return {
    wind: [Math.cos(angle), Math.sin(angle)],
    turn: random() < 0.5 ? 1 : -1,
    seed: 100 * random(),
    flow: 20 * random(),
  }
}

const weatherOf = ({ wind, turn, seed, flow0 }: RingHandOff) => ({ wind, turn, seed, flow: flow0 })

/** A cloud of streamers that closes in from below and settles into a drawing. */
export function startIntro(
  start: Start,
  seconds: number,
  values: IntroTuning,
  random: Random = Math.random,
): IntroMotion {
  return {
    ...start,
    ...newWeather(random),
    ...formingIn(seconds, values),
    drift: 0,
    spin: anySpin(random),
    appear: 0,
  }
}

/** The drawing's lines leave it, the highest first, and wind outward into the ring. */
export function startDissolve(
  start: Start,
  seconds: number,
  ring?: RingHandOff,
  random: Random = Math.random,
): IntroMotion {
  return {
    ...start,
    ...(ring ? weatherOf(ring) : newWeather(random)),
    drift: 0,
    spin: ring?.spin0 ?? anySpin(random),
    s: 1,
    goal: 0,
    seconds,
    appear: 1,
    fromBelow: false,
  }
}

/** The turning ring winds up and forms a drawing. */
export function startGather(
  start: Start,
  seconds: number,
  values: IntroTuning,
  ring?: IntroMotion,
  random: Random = Math.random,
): IntroMotion {
  return {
    ...start,
    ...(ring ? { wind: ring.wind, turn: ring.turn, seed: ring.seed, flow: ring.flow } : newWeather(random)),
    ...formingIn(seconds, values),
    drift: ring?.drift ?? 0,
    spin: ring?.spin ?? anySpin(random),
    appear: 1,
    gather: 0,
  }
}

const formingIn = (seconds: number, { FROM }: IntroTuning) =>
  ({ s: FROM, goal: 1, seconds: seconds / (1 - FROM), fromBelow: true }) as const

/** The motion `dt` seconds later. */
export function stepIntroMotion(motion: IntroMotion, dt: number, values: IntroTuning): IntroMotion {
  const { TURN, DRIFT, LETGO, SPIRALPACE } = values
  let { flow, spin, drift, gather } = motion
  if (gather !== undefined && gather < 1) {
    gather = approach(gather, 1, dt / loosen)
    flow += 0.9 * dt
    spin += TURN * dt
    drift += DRIFT * dt
    if (gather < looseEnough) return { ...motion, flow, spin, drift, gather }
  }
  const pace = motion.goal > motion.s ? 1 : motion.s > looseUntil ? LETGO : SPIRALPACE
  const s = approach(motion.s, motion.goal, (dt * pace) / motion.seconds)
  const rush = Math.sin(Math.PI * s)
  return {
    ...motion,
    s,
    appear: approach(motion.appear, 1, dt / appearSeconds),
    flow: flow + dt * (0.5 + 1.4 * rush),
    spin: spin + dt * (TURN + 0.9 * rush),
    drift: drift + DRIFT * dt,
    gather,
  }
}

export const hasArrived = ({ s, goal }: IntroMotion) => s === goal
