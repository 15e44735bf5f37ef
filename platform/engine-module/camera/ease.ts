import type { AnimationEasing } from 'editor-kit/module'

/** From 0 to 1, beginning slowly; the other directions follow from it. */
const beginnings: Readonly<Record<string, (share: number) => number>> = {
  '': (share) => share ** 3,
  Quart: (share) => share ** 4,
  Quint: (share) => share ** 5,
  Back: (share) => share ** 2 * (2.7 * share - 1.7),
  Spring: (share) => (share === 0 ? 0 : 2 ** (10 * (share - 1)) * Math.cos((1 - share) * 3 * Math.PI)),
}

/** How much of a movement is done when `share` of its time is over. */
export function ease(easing: AnimationEasing, share: number): number {
  if (easing === 'Linear') return share
  const [, direction, family = ''] = /^Ease(InOut|In|Out)(.*)$/.exec(easing) ?? []
  const begin = beginnings[family] ?? beginnings['']!
  const end = (time: number) => 1 - begin(1 - time)
  if (direction === 'In') return begin(share)
  if (direction === 'Out') return end(share)
  return share < 0.5 ? begin(share * 2) / 2 : 0.5 + end(share * 2 - 1) / 2
}
