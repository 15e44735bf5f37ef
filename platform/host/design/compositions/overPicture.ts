import { isList } from '../plan/brief/isList'
import { bottomOf } from '../textBlock'
import { type Composition, factsLine, type Page } from './Page'
import { column } from './upright'

/** The picture fills the page. The words stand on a card at its lower edge, so that they can be read over anything. */
export function overPicture(page: Page): ReturnType<Composition['compose']> {
  const { width, height, unit, fine, words, palette, texts, label, display, strong, text, emphasis, quiet } = page
  const padding = unit * 5
  const cardWidth = width > height * 1.1 ? words.width * 0.52 : words.width
  const room = { ...words, x: words.x + padding, width: cardWidth - padding * 2 }
  const [facts, size] = isList(texts) ? [texts.facts.join('\n'), 3.8] : [factsLine(texts), 2.7]
  const lines = column(
    page,
    room,
    palette.ground,
    [
      { name: 'Kicker', text: texts.kicker.toUpperCase(), face: label, size: 2 * fine, above: 0, color: emphasis },
      { name: 'Headline', text: texts.headline, face: display, size: 10.5, above: 3.4, lineHeight: 1.02, mostLines: 3 },
      { name: 'Facts', text: facts, face: strong, size: size * fine, above: 5.4, lineHeight: 1.42 },
      { name: 'Detail', text: texts.detail, face: text, size: 2.2 * fine, above: 4, color: quiet, mostLines: 2 },
    ].filter((line) => line.text),
  )
  const last = lines.at(-1)
  const cardHeight = last ? bottomOf(last) - words.y + padding * 2 : 0
  const top = bottomOf(words) - cardHeight
  return {
    ground: palette.ground,
    blocks: [
      { kind: 'picture', name: 'Background', x: 0, y: 0, width, height, picture: 0, shape: 'box' },
      {
        kind: 'shape',
        name: 'Card',
        x: words.x,
        y: top,
        width: cardWidth,
        height: cardHeight,
        radius: 0,
        color: palette.ground,
      },
      ...lines.map((line) => ({ ...line, y: line.y - words.y + top + padding })),
    ],
  }
}
