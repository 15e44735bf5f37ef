import { textBlock } from '../textBlock'
import type { Composition } from './Page'
import { isUpright, uprightPoint } from './upright'

/** A picture above or beside, a title and a text. */
const shown: Composition = {
  suits: (ratio) => !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, palette, point, index, display, text, label, quiet } = page
    const margin = unit * 6.5
    const isWide = width > height
    const picture = isWide
      ? { x: 0, y: 0, width: width * 0.42, height }
      : { x: margin, y: margin, width: width - margin * 2, height: height * 0.46 }
    const x = isWide ? picture.width + margin : margin
    const top = isWide ? height * 0.3 : picture.y + picture.height + unit * 7
    const inner = width - x - margin
    const title = textBlock({
      name: 'Title',
      text: point.title,
      face: display,
      colour: palette.ink,
      x,
      y: top,
      width: inner,
      // With nothing below, the title has the room to itself.
      height: point.text ? height * 0.24 : height - margin - top,
      largest: unit * (point.text ? 7.6 : 11),
      smallest: unit * 3,
      lineHeight: 1.06,
      mostLines: 3,
    })
    return {
      ground: palette.ground,
      blocks: [
        { kind: 'picture', name: 'Picture', ...picture, picture: index, shape: 'box' },
        textBlock({
          name: 'Number',
          text: page.number,
          face: label,
          colour: page.emphasis,
          x,
          y: isWide ? margin : title.y - unit * 4,
          width: inner,
          height: unit * 4,
          largest: unit * 2.1,
          smallest: unit,
        }),
        title,
        textBlock({
          name: 'Text',
          text: point.text,
          face: text,
          colour: quiet,
          x,
          y: title.y + title.height + unit * 4,
          width: Math.min(inner, unit * 62),
          height: height - margin - title.y - title.height - unit * 4,
          largest: unit * 2.9,
          smallest: unit * 1.2,
          lineHeight: 1.45,
        }),
      ],
    }
  },
}

/** A sentence as large as it can stand, on a colour of its own. */
const said: Composition = {
  suits: () => true,
  compose: ({ unit, palette, words, point, index, display, text, on }) => {
    const ground = index % 2 === 0 ? palette.accent : palette.second
    const ink = on(ground)
    const size = unit * 9
    return {
      ground,
      blocks: [
        {
          kind: 'shape',
          name: 'Mark',
          x: words.x,
          y: words.y,
          width: size,
          height: size,
          radius: size / 2,
          colour: palette.ground,
        },
        {
          kind: 'shape',
          name: 'Mark',
          x: words.x + size * 0.62,
          y: words.y,
          width: size,
          height: size,
          radius: size / 2,
          colour: ink,
        },
        textBlock({
          name: 'Title',
          text: point.title,
          face: display,
          colour: ink,
          x: words.x,
          y: words.y + size + unit * 6,
          width: words.width,
          height: words.height * 0.67,
          largest: unit * 13,
          smallest: unit * 4,
          lineHeight: 1.02,
          mostLines: 5,
        }),
        textBlock({
          name: 'Text',
          text: point.text,
          face: text,
          colour: ink,
          x: words.x,
          y: words.y + words.height - unit * 12,
          width: Math.min(words.width, unit * 70),
          height: unit * 12,
          largest: unit * 2.9,
          smallest: unit * 1.2,
          lineHeight: 1.45,
          standing: true,
        }),
      ],
    }
  },
}

export const points: readonly Composition[] = [shown, uprightPoint, said]
