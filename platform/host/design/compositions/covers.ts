import { mixedColor } from 'basics/colors'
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
    const place = { x: margin, width: inner }
    const facts = factsRow(page, { x: margin, width: inner }, height - margin)
    const factsTop = facts[0].y
    // Larger words take their room from the picture, not from the headline.
    const highest = height * (0.36 - (wordSize - 1) * 0.14)
    const headline = textBlock({
      ...place,
      name: 'Headline',
      text: texts.headline,
      face: display,
      color: palette.ink,
      y: highest + unit * 10,
      height: factsTop - unit * 5 - highest - unit * 10,
      largest: unit * 16,
      smallest: unit * 4,
      lineHeight: 1.02,
      mostLines: 4,
      standing: true,
    })
    const kicker = textBlock({
      ...limits(page, 2.2),
      ...place,
      name: 'Kicker',
      text: texts.kicker.toUpperCase(),
      face: label,
      color: page.emphasis,
      y: headline.y - unit * 3.6 - unit * 2.2 * page.fine,
      height: unit * 2.2 * page.fine,
      standing: true,
      mostLines: 1,
    })
    const pictureHeight = kicker.y - unit * 5.5
    return {
      ground: palette.ground,
      blocks: [
        { kind: 'picture', name: 'Picture', x: 0, y: 0, width, height: pictureHeight, picture: 0, shape: 'box' },
        kicker,
        headline,
        ...facts,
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
      color: ink,
      x: margin,
      y: margin,
      width: inner,
      mostLines: 1,
    })
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      color: ink,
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
    // Long facts need their room to be read from afar.
    const isWordy = texts.facts.some((fact) => fact.length > 18)
    const archWidth = Math.min(inner * (isWordy ? 0.5 : 0.6), (height - archTop) / 1.35)
    const column = inner - archWidth - unit * 5
    const facts = textBlock({
      ...limits(page, 3.5),
      name: 'Facts',
      text: texts.facts.join('\n') || texts.action,
      face: page.strong,
      color: ink,
      x: margin,
      y: archTop + unit * 12,
      width: column,
      height: height - margin - archTop - unit * (12 + 13 * page.fine),
      lineHeight: 1.35,
      standing: true,
    })
    const detail = textBlock({
      ...limits(page, Math.min(2.7, facts.size / unit / page.fine)),
      name: 'Detail',
      text: texts.detail,
      face: text,
      color: ink,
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
          color: palette.accent,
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
  suits: (ratio) => ratio > 1.1 && !isStrip(ratio),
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
      color: page.emphasis,
      x,
      y: words.y,
      width: inner,
      mostLines: 1,
    })
    const top = Math.max(height * 0.2, bottomOf(kicker) + unit * 3)
    const facts = factsRow(page, { x, width: inner }, bottomOf(words))
    const headline = textBlock({
      name: 'Headline',
      text: texts.headline,
      face: display,
      color: palette.ink,
      x,
      y: top,
      width: inner,
      height: Math.min(height * 0.54, facts[0].y - unit * 3 - top),
      largest: unit * 17,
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
        ...facts,
      ],
    }
  },
}

/** A coloured ground, and one picture in a circle. */
const round: Composition = {
  suits: (ratio) => ratio > 1.1 && !isStrip(ratio),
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
      color: ink,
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
          color: palette.accent,
        },
        textBlock({
          ...limits(page, 1.9),
          name: 'Kicker',
          text: texts.kicker.toUpperCase(),
          face: label,
          color: ink,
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
                color: ink,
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
          color: mixedColor(ink, ground, 0.2),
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

const isStrip = (ratio: number) => ratio > 2.4

/** A banner has room for one thing to be read, and a line below it. */
const strip: Composition = {
  suits: isStrip,
  compose: ({ width, height, unit, palette, texts, display, strong, words, quiet }) => {
    const pictureWidth = Math.min(width * 0.36, height * 1.5)
    const x = Math.max(words.x, unit * 9)
    const room = { x, width: width - pictureWidth - x - unit * 7 }
    const headline = textBlock({
      ...room,
      name: 'Headline',
      text: texts.headline,
      face: display,
      color: palette.ink,
      y: 0,
      height: height * 0.46,
      largest: unit * 18,
      smallest: unit * 5,
      lineHeight: 1.02,
      mostLines: 2,
    })
    const line = textBlock({
      ...room,
      name: texts.facts.length > 0 ? 'Facts' : 'Detail',
      text: factsLine(texts) || texts.detail,
      face: strong,
      color: quiet,
      y: 0,
      height: unit * 9,
      largest: unit * 4.6,
      smallest: unit * 2,
      mostLines: 2,
    })
    const gap = unit * 5.5
    const top = (height - headline.height - gap - line.height) / 2
    return {
      ground: palette.ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: width - pictureWidth,
          y: 0,
          width: pictureWidth,
          height,
          picture: 0,
          shape: 'box',
        },
        { ...headline, y: top },
        { ...line, y: top + headline.height + gap },
      ],
    }
  },
}

/** Many facts take the whole width; a few stand beside the detail. */
const isManyFacts = ({ texts }: Page) => factsLine(texts).length > 28

/** The facts under a fine line, which comes first: what one looks for last and has to find at once. They stand on `foot`. */
function factsRow(page: Page, { x, width }: Pick<Block, 'x' | 'width'>, foot: number): readonly Block[] {
  const { unit, fine, texts, text, strong, quiet } = page
  const { ink } = page.palette
  const isMany = isManyFacts(page)
  const half = width / 2 - unit
  const hasFacts = texts.facts.length > 0
  const facts = textBlock({
    ...limits(page, isMany ? 3.3 : 2.7),
    name: 'Facts',
    text: factsLine(texts),
    face: strong,
    color: ink,
    x: isMany ? x : x + width - half,
    y: unit * 3.2,
    width: isMany ? width : half,
    height: unit * (isMany ? 9.4 : 7.6) * fine,
    lineHeight: 1.42,
    align: isMany ? 'left' : 'right',
  })
  const row: readonly Block[] = [
    { kind: 'shape', name: 'Line', x, y: 0, width, height: unit * 0.16, radius: 0, color: ink },
    textBlock({
      ...limits(page, 2.6),
      name: 'Detail',
      text: texts.detail,
      face: text,
      color: quiet,
      x,
      y: isMany ? bottomOf(facts) + unit * 2.6 * fine : unit * 3.2,
      width: hasFacts && !isMany ? half : width,
      height: isMany ? unit * 3.4 * fine : unit * 7 * fine,
      lineHeight: 1.42,
    }),
    ...(hasFacts ? [facts] : []),
  ]
  const down = foot - Math.max(...row.map(bottomOf))
  return row.map((block) => ({ ...block, y: block.y + down }))
}

const limits = ({ unit, fine }: Pick<Page, 'unit' | 'fine'>, size: number) => ({
  largest: unit * size * fine,
  smallest: unit * 1.1,
  height: unit * size * fine * 2,
})

export const covers: readonly Composition[] = [below, arch, beside, round, strip, ...uprightCovers]
