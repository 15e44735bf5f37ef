import { clamp } from 'basics/numbers'
import type { AnimationEasing } from 'editor-kit/module'

type Curve = (progress: number) => number

const power =
  (exponent: number): Curve =>
  (progress) =>
    progress ** exponent

/** How far a movement draws back before it begins. */
const recoil = 1.70158

/** One way in, from 0 to 1; the other forms follow from it. */
const curves: Readonly<Record<string, Curve>> = {
  '': power(3),
  Quart: power(4),
  Quint: power(5),
  Back: (progress) => progress ** 2 * ((recoil + 1) * progress - recoil),
  // Swings beyond its end and settles, seen backwards.
  Spring: (progress) => 1 - settle(1 - progress),
}

function settle(progress: number): number {
  if (progress >= 1) return 1
  return 1 - Math.exp(-6 * progress) * Math.cos(10 * progress) * (1 - progress)
}

const turned =
  (curve: Curve): Curve =>
  (progress) =>
    1 - curve(1 - progress)

const doubled =
  (curve: Curve): Curve =>
  (progress) =>
    progress < 0.5 ? curve(2 * progress) / 2 : 1 - curve(2 - 2 * progress) / 2

/** All of them by their names. */
const easings = Object.fromEntries<Curve>([
  ['Linear', (progress) => progress],
  ...Object.entries(curves).flatMap(([kind, curve]): [string, Curve][] => [
    [`EaseIn${kind}`, curve],
    [`EaseOut${kind}`, turned(curve)],
    [`EaseInOut${kind}`, doubled(curve)],
  ]),
]) as Readonly<Record<AnimationEasing, Curve>>

/** Where a movement has got when a part of its time, from 0 to 1, is over. */
export const ease = (easing: AnimationEasing, progress: number): number => easings[easing](clamp(progress, 0, 1))
