import type { BlockId } from 'editor-kit/module'

/** Clips on the timeline stand in elements that are named after them. */
export const clipElements = '[id^="clip-"]'

export const clipIdOf = ({ id }: Element): BlockId => Number(id.slice('clip-'.length))

/** The clip that an element belongs to; where two clips meet that is the first one. */
export function clipAround(element: Element): BlockId | undefined {
  const clip = element.closest(clipElements)
  if (clip) return clipIdOf(clip)
  const seam = element.closest<HTMLElement>('[data-seam-after]')
  return seam ? Number(seam.dataset.seamAfter) : undefined
}
