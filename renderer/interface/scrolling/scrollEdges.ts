/*
 * Measures how much of a scroll box lies hidden above and below, and derives two things from it:
 * whether the reader is close enough to the end to count as there, and how far each edge fades.
 * The measuring is pure; only `applyScrollFade` writes to the element.
 */
import { clamp } from 'basics/numbers'

type ScrollBox = Pick<HTMLElement, 'scrollTop' | 'scrollHeight' | 'clientHeight'>

/**
 * The limit itself is excluded: 99 pixels below still count as near, 100 don't.
 */
const nearDistance = 100
const fadeDistance = 32

const distanceBelow = ({ scrollTop, scrollHeight, clientHeight }: ScrollBox): number =>
  scrollHeight - scrollTop - clientHeight

export const isNearBottom = (box: ScrollBox): boolean => distanceBelow(box) < nearDistance

/** How far the upper and the lower edge fade: as far as there is something behind them. */
export function scrollFadeEdges(
  box: ScrollBox,
  most = fadeDistance,
): { readonly top: number; readonly bottom: number } {
  // With the default limit, 101 hidden pixels fade 32, 10 fade 10, and a negative distance from
  // overscrolling fades 0.
  const fade = (distance: number) => clamp(Math.round(distance), 0, most)
  return { top: fade(box.scrollTop), bottom: fade(distanceBelow(box)) }
}

export function applyScrollFade(box: HTMLElement): void {
  const { top, bottom } = scrollFadeEdges(box)
  box.style.setProperty('--fade-top', `${top}px`)
  box.style.setProperty('--fade-bottom', `${bottom}px`)
  box.toggleAttribute('data-fade', top > 0 || bottom > 0)
}
