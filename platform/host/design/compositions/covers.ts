import { mixedColour } from '../colours'
import type { Block } from '../PageLayout'
import { bottomOf, textBlock } from '../textBlock'
import { type Composition, factsLine, type Page } from './Page'
import { isUpright, uprightCovers } from './upright'

/** The picture above, the words below: quiet and clear. */
const below: Composition = {
  suits: (ratio) => ratio <= 1.1 && !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, wordSize, palette, texts, display, label } = page
    const margin = unit * 6.5
    const inner = width - margin * 2
    // Larger words take their room from the picture, not from the headline.
    const pictureHeight = height * (0.55 - (wordSize - 1) * 0.24)
    const kicker = textBlock({
      ...limits(page, 2.1),
      name: 'Kicker',
      text: texts.kicker.toUpperCase(),
      face: label,
      colour: page.emphasis,
      x: margin,
      y: pictureHeight + unit * 5.5,
      width: inner,
      mostLines: 1,
    })
    const factsTop = height - margin - factsHeight(page)
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      colour: palette.ink,
      x: margin,
      y: bottomOf(kicker) + unit * 3.4,
      width: inner,
      height: factsTop - bottomOf(kicker) - unit * 6.5,
      largest: unit * 12.5,
      smallest: unit * 4,
      lineHeight: 1.02,
      mostLines: 3,
    })
    return {
      ground: palette.ground,
      blocks: [
        { kind: 'picture', name: 'Picture', x: 0, y: 0, width, height: pictureHeight, picture: 0, shape: 'box' },
        kicker,
        headline,
        ...factsRow(page, margin, factsTop, inner, palette.ink),
      ],
    }
  },
}

/** A large headline over a coloured ground, the picture in an arch that stands on the lower edge. */
const arch: Composition = {
  suits: (ratio) => ratio <= 1.1 && !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, palette, texts, display, label, text, on } = page
    const margin = unit * 6.5
    const inner = width - margin * 2
    const ground = palette.second
    const ink = on(ground)
    const kicker = textBlock({
      ...limits(page, 2.1),
      name: 'Kicker',
      text: texts.kicker.toUpperCase(),
      face: label,
      colour: ink,
      x: margin,
      y: margin,
      width: inner,
      mostLines: 1,
    })
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      colour: ink,
      x: margin,
      y: bottomOf(kicker) + unit * 4,
      width: inner,
      height: height * 0.3,
      largest: unit * 17,
      smallest: unit * 5,
      lineHeight: 0.98,
      mostLines: 3,
    })
    const archTop = bottomOf(headline) + unit * 7
    const archWidth = Math.min(inner * 0.64, (height - archTop) / 1.35)
    const column = inner - archWidth - unit * 5
    const facts = textBlock({
      ...limits(page, 2.9),
      name: 'Facts',
      text: texts.facts.join('\n') || texts.action,
      face: page.strong,
      colour: ink,
      x: margin,
      y: archTop + unit * 12,
      width: column,
      height: height - margin - archTop - unit * (12 + 13 * page.fine),
      lineHeight: 1.35,
      standing: true,
    })
    const detail = textBlock({
      ...limits(page, 2.5),
      name: 'Detail',
      text: texts.detail,
      face: text,
      colour: ink,
      x: margin,
      y: bottomOf(facts) + unit * 3,
      width: column,
      height: height - margin - bottomOf(facts) - unit * 3,
      lineHeight: 1.42,
      standing: true,
    })
    return {
      ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: width - margin - archWidth,
          y: archTop,
          width: archWidth,
          height: height - archTop,
          picture: 0,
          shape: 'arch',
        },
        {
          kind: 'shape',
          name: 'Sun',
          x: margin,
          y: archTop + unit,
          width: unit * 8,
          height: unit * 8,
          radius: unit * 4,
          colour: palette.accent,
        },
        kicker,
        headline,
        facts,
        detail,
      ],
    }
  },
}

/** Words on the left, the picture on the right, as wide as high; the other way round where something covers the left side. */
const beside: Composition = {
  suits: (ratio) => ratio > 1.1,
  compose: (page) => {
    const { width, height, unit, palette, texts, display, label, words } = page
    const margin = unit * 6.5
    const isTurned = words.x > margin * 1.6
    const pictureWidth = isTurned ? words.x - margin * 0.6 : width * 0.44
    const x = isTurned ? words.x : margin
    const inner = isTurned ? words.width : width - pictureWidth - margin * 2
    const kicker = textBlock({
      ...limits(page, 1.9),
      name: 'Kicker',
      text: texts.kicker.toUpperCase(),
      face: label,
      colour: page.emphasis,
      x,
      y: words.y,
      width: inner,
      mostLines: 1,
    })
    const top = Math.max(height * 0.26, bottomOf(kicker) + unit * 3)
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      colour: palette.ink,
      x,
      y: top,
      width: inner,
      height: Math.min(height * 0.42, bottomOf(words) - factsHeight(page) - unit * 3 - top),
      largest: unit * 12,
      smallest: unit * 4,
      lineHeight: 1.02,
      mostLines: 4,
    })
    return {
      ground: palette.ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: isTurned ? 0 : width - pictureWidth,
          y: 0,
          width: pictureWidth,
          height,
          picture: 0,
          shape: 'box',
        },
        kicker,
        headline,
        ...factsRow(page, x, bottomOf(words) - factsHeight(page), inner, palette.ink),
      ],
    }
  },
}

/** A coloured ground, and one picture in a circle. */
const round: Composition = {
  suits: (ratio) => ratio > 1.1,
  compose: (page) => {
    const { width, height, unit, palette, texts, display, label, text, on, words } = page
    const margin = unit * 6.5
    const ground = palette.second
    const ink = on(ground)
    const size = Math.min(height * 0.8, width * 0.46)
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      colour: ink,
      x: margin,
      y: height * 0.3,
      width: width - size - margin * 2.2,
      height: texts.facts.length > 0 ? bottomOf(words) - unit * 16 * page.fine - height * 0.3 : height * 0.42,
      largest: unit * 15,
      smallest: unit * 5,
      lineHeight: 1,
      mostLines: 4,
    })
    return {
      ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: width - size - margin * 0.6,
          y: (height - size) / 2,
          width: size,
          height: size,
          picture: 0,
          shape: 'circle',
        },
        {
          kind: 'shape',
          name: 'Accent',
          x: margin,
          y: height * 0.3 - unit * 5,
          width: unit * 7,
          height: unit * 0.9,
          radius: 0,
          colour: palette.accent,
        },
        textBlock({
          ...limits(page, 1.9),
          name: 'Kicker',
          text: texts.kicker.toUpperCase(),
          face: label,
          colour: ink,
          x: margin,
          y: words.y,
          width: width * 0.5,
          mostLines: 1,
        }),
        headline,
        ...(texts.facts.length > 0
          ? [
              textBlock({
                ...limits(page, 2.5),
                name: 'Facts',
                text: factsLine(texts),
                face: page.strong,
                colour: ink,
                x: margin,
                y: bottomOf(words) - unit * 13 * page.fine,
                width: width - size - margin * 2.2,
                height: unit * 8.4 * page.fine,
                lineHeight: 1.42,
                standing: true,
              }),
            ]
          : []),
        textBlock({
          ...limits(page, 2.2),
          name: 'Detail',
          text: texts.detail,
          face: text,
          colour: mixedColour(ink, ground, 0.2),
          x: margin,
          y: bottomOf(words) - unit * 3 * page.fine,
          width: width - size - margin * 2.2,
          height: unit * 3 * page.fine,
          lineHeight: 1.42,
          standing: true,
          mostLines: 1,
        }),
      ],
    }
  },
}

/** Many facts take the whole width; a few stand beside the detail. */
const isManyFacts = ({ texts }: Page) => factsLine(texts).length > 34

const factsHeight = (page: Page) => page.unit * (isManyFacts(page) ? 15 : 7) * page.fine

/** The facts under a fine line: what one looks for last and has to find at once. */
function factsRow(page: Page, x: number, y: number, width: number, ink: string): Block[] {
  const { unit, fine, texts, text, strong, quiet } = page
  const isMany = isManyFacts(page)
  const half = width / 2 - unit
  const hasFacts = texts.facts.length > 0
  const facts = textBlock({
    ...limits(page, isMany ? 2.9 : 2.35),
    name: 'Facts',
    text: factsLine(texts),
    face: strong,
    colour: ink,
    x: isMany ? x : x + width - half,
    y: y + unit * 2.4,
    width: isMany ? width : half,
    height: unit * (isMany ? 8.4 : 7) * fine,
    lineHeight: 1.42,
    align: isMany ? 'left' : 'right',
  })
  return [
    { kind: 'shape', name: 'Line', x, y: y - unit * 0.1, width, height: unit * 0.16, radius: 0, colour: ink },
    textBlock({
      ...limits(page, 2.35),
      name: 'Detail',
      text: texts.detail,
      face: text,
      colour: quiet,
      x,
      y: isMany ? bottomOf(facts) + unit * 2.6 * fine : y + unit * 2.4,
      width: hasFacts && !isMany ? half : width,
      height: isMany ? unit * 3.4 * fine : unit * 7 * fine,
      lineHeight: 1.42,
    }),
    ...(hasFacts ? [facts] : []),
  ]
}

const limits = ({ unit, fine }: Pick<Page, 'unit' | 'fine'>, size: number) => ({
  largest: unit * size * fine,
  smallest: unit * 1.1,
  height: unit * size * fine * 2,
})

export const covers: readonly Composition[] = [below, arch, beside, round, ...uprightCovers]
