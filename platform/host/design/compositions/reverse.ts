import { textBlock } from '../textBlock'
import { type Composition, factsLine, type Page } from './Page'

/** The back of a card: one picture to its edges, and a strip that says again whose it is. */
export function composeReverse(page: Page): ReturnType<Composition['compose']> {
  const { width, height, unit, palette, texts, display, strong, on } = page
  const margin = unit * 6.5
  const strip = unit * 17
  const top = height - strip
  const half = (width - margin * 3) / 2
  const line = { y: top, height: unit * 8, color: on(palette.second), mostLines: 1, smallest: unit * 1.4 }
  const name = textBlock({
    ...line,
    name: 'Name',
    text: texts.headline,
    face: display,
    x: margin,
    width: half,
    largest: unit * 5,
  })
  const facts = textBlock({
    ...line,
    name: 'Facts',
    text: factsLine(texts) || texts.action,
    face: strong,
    x: width - margin - half,
    width: half,
    largest: unit * 2.9 * page.fine,
    height: unit * 11,
    lineHeight: 1.35,
    mostLines: 2,
    align: 'right',
  })
  /** Both stand on one line in the middle of the strip. */
  const baseline = top + (strip + name.height) / 2
  return {
    ground: palette.second,
    blocks: [
      { kind: 'picture', name: 'Picture', x: 0, y: 0, width, height: top, picture: page.index, shape: 'box' },
      { ...name, y: baseline - name.height },
      { ...facts, y: baseline - facts.height },
    ],
  }
}
