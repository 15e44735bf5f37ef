import type { Generation, GenerationItem, Time } from 'renderer/bridge'
import { countLabel } from 'renderer/rules'

const planningAfter = { settling: 18_000, waiting: 8000 }

/** When the agent, having every picture, can be taken to plan the layout; nothing while it has reason to wait. */
export function planningDueAt(generation: Generation | null | undefined, active: boolean): Time | undefined {
  if (!generation || !active || generation.waiting) return undefined
  const { items, settledAt, startedAt, waitedAt } = generation
  if (items.every(({ failed }) => failed) || items.some(isPending)) return undefined
  const settled = settledAt ?? startedAt
  if (settled == null) return undefined
  return Math.max(settled + planningAfter.settling, waitedAt == null ? 0 : waitedAt + planningAfter.waiting)
}

/** Neither made nor given up. */
export const isPending = ({ url, failed }: GenerationItem): boolean => !url && !failed

const mediaTexts: readonly (readonly [media: GenerationItem['media'], text: (count: number) => string])[] = [
  ['video', (count) => countLabel(count, 'video clip')],
  ['speech', (count) => (count === 1 ? 'speech' : `${count} speech clips`)],
  ['music', (count) => (count === 1 ? 'music' : `${count} music tracks`)],
  ['sound', (count) => countLabel(count, 'sound')],
  [undefined, (count) => countLabel(count, 'image')],
]

/** Names items by kind and number, such as "2 video clips, speech and 3 images". */
export function stageItemsText(items: readonly GenerationItem[]): string {
  const parts = mediaTexts.flatMap(([media, text]) => {
    const count = items.filter((item) => (item.media ?? undefined) === media).length
    return count > 0 ? text(count) : []
  })
  const last = parts.pop() ?? ''
  return parts.length > 0 ? `${parts.join(', ')} and ${last}` : last
}

/** Since when the pending media have been in the making; pictures take too little time to count it. */
export function pendingSince(items: readonly GenerationItem[]): Time | undefined {
  const starts = items.flatMap((item) => (isPending(item) && item.media && item.startedAt) || [])
  return starts.length > 0 ? Math.min(...starts) : undefined
}
