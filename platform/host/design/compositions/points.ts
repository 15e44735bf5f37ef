import { textBlock } from '../textBlock'
import type { Composition } from './Page'
import { isUpright, uprightPoint } from './upright'

/** A picture above or beside; a title and a text stand on the lower edge, and the picture above them takes the rest. */
const shown: Composition = {
  suits: (ratio) => !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, palette, point, index, display, text, label, quiet } = page
    const margin = unit * 6.5
    const isWide = width > height
    const x = isWide ? width * 0.42 + margin : margin
    const inner = width - x - margin
    const told = textBlock({
      name: 'Text',
      text: point.text,
      face: text,
      color: quiet,
      x,
      y: height * 0.6,
      width: Math.min(inner, unit * 66),
      height: height * 0.4 - margin,
      largest: unit * 3.5,
      smallest: unit * 1.2,
      lineHeight: 1.42,
      standing: true,
    })
    // With nothing below, the title has the room to itself.
    const foot = point.text ? told.y - unit * 4.4 : height - margin
    const highest = height * (isWide ? 0.22 : 0.44)
    const title = textBlock({
      name: 'Title',
      text: point.title,
      face: display,
      color: palette.ink,
      x,
      y: highest,
      width: inner,
      height: foot - highest,
      largest: unit * (point.text ? 11 : 14),
      smallest: unit * 3,
      lineHeight: 1.04,
      mostLines: 4,
      standing: true,
    })
    const number = textBlock({
      name: 'Number',
      text: page.number,
      face: label,
      color: page.emphasis,
      x,
      y: isWide ? margin : title.y - unit * 6,
      width: inner,
      height: unit * 3,
      largest: unit * 2.4,
      smallest: unit,
    })
    const picture = isWide
      ? { x: 0, y: 0, width: width * 0.42, height }
      : { x: 0, y: 0, width, height: number.y - unit * 5 }
    return {
      ground: palette.ground,
      blocks: [{ kind: 'picture', name: 'Picture', ...picture, picture: index, shape: 'box' }, number, title, told],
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
    const told = textBlock({
      name: 'Text',
      text: point.text,
      face: text,
      color: ink,
      x: words.x,
      y: words.y + words.height - unit * 24,
      width: Math.min(words.width, unit * 70),
      height: unit * 24,
      largest: unit * 3.7,
      smallest: unit * 1.2,
      lineHeight: 1.42,
      standing: true,
    })
    const top = words.y + size + unit * 6
    const mark = { kind: 'shape', name: 'Mark', y: words.y, width: size, height: size, radius: size / 2 } as const
    return {
      ground,
      blocks: [
        { ...mark, x: words.x, color: palette.ground },
        { ...mark, x: words.x + size * 0.62, color: ink },
        textBlock({
          name: 'Title',
          text: point.title,
          face: display,
          color: ink,
          x: words.x,
          y: top,
          width: words.width,
          height: (point.text ? told.y - unit * 4 : words.y + words.height) - top,
          largest: unit * (point.text ? 20 : 26),
          smallest: unit * 4,
          lineHeight: 1.02,
          mostLines: 5,
          // Alone it stands on the foot, or the page would look unfinished.
          standing: !point.text,
        }),
        told,
      ],
    }
  },
}

export const points: readonly Composition[] = [shown, uprightPoint, said]
