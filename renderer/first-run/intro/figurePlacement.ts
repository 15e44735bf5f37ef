import type { FigurePlacement } from './strokes/createIntroRenderer'
import { introTuning } from './strokes/introTuning'

const { GAP, TALL } = introTuning

/** Just above a headline that stands in the window's middle, where its entrance starts. */
export function placeAboveHeadline(windowHeight: number, headlineHeight: number): FigurePlacement {
  const height = windowHeight * TALL
  return { height, y: -headlineHeight / 2 - GAP - height / 2 }
}

/** Above a heading whose resting top is given: the drawing's lowest visible point comes to rest 24 pixels over it. */
export function placeAtHeading(windowHeight: number, headingTop: number, bottom: number): FigurePlacement {
  const height = Math.min(0.21 * windowHeight, 190)
  return { height, y: headingTop - 24 - bottom * height - windowHeight / 2 }
}

/** Pixels between the drawing's lowest visible point and a headline's top. */
export function gapToHeadline(
  windowHeight: number,
  headlineTop: number,
  figure: FigurePlacement,
  bottom: number,
): number {
  return headlineTop - (windowHeight / 2 + figure.y + bottom * figure.height)
}

/** How far an element's own motion has moved it down from its place. */
export const verticalShift = (element: Element) => new DOMMatrixReadOnly(getComputedStyle(element).transform).m42
