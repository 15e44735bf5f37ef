/*
 * Lays out covers for different page shapes. Each composition tells by a ratio whether it suits a
 * page, and compose then returns a ground and blocks. Below and arch share the same ratios, as do
 * beside and round; the second of each pair is marked isForFew. The smaller words are mostly set
 * first at y 0 just to learn their height, then moved down to their place, and the headline gets
 * what is left. Blocks are listed from back to front, with the picture first.
 */
import type { Block } from '../PageLayout'
import { bottomOf } from '../textBlock'
import { headlineIn } from './headlineIn'
import type { Composition } from './Page'
import { heightIn, movedDown, setWords } from './setWords'
import { isUpright, uprightCovers } from './upright'

/** The picture above, the words below: quiet and clear. The more there is to read, the smaller the picture. */
const below: Composition = {
  suits: (ratio) => ratio <= 1.1 && !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, wordSize, fine, palette, quiet } = page
    const margin = unit * 6.5
    const inner = { x: margin, width: width - margin * 2 }
    // Larger words take their room from the picture, not from the headline.
    const set = (share: number, largest: number) =>
      setWords(page, { ...inner, y: 0, height: height * share }, { color: palette.ink, quiet, largest: largest * fine })
    // The words get a third of the page at first. Note the units: setWords takes its largest size
    // in hundredths of the page, headlineIn takes it already multiplied by unit.
    const few = set(0.34, 5)
    // If any text came out below 3.4 units, there is much to read: all are set again in 62% of the
    // height, with 3.4 as the cap so that short ones don't stand out. Without words Math.min gives
    // Infinity, and the first attempt stays.
    const words = Math.min(...few.map(({ size }) => size)) < unit * 3.4 * fine ? set(0.62, 3.4) : few
    const foot = height - margin - heightIn(words)
    const line = foot - unit * 3.4
    // The highest point at which the headline may start. It is usually 40% down the page, and
    // larger words raise it: a wordSize of 1.5 gives 33%. Words taller than 42% of the page raise
    // it to 12%.
    const highest =
      words.length > 0 && heightIn(words) > height * 0.42 ? height * 0.12 : height * (0.4 - (wordSize - 1) * 0.14)
    const headline = headlineIn(page, {
      ...inner,
      y: highest,
      height: line - unit * 4.6 - highest,
      largest: unit * 16,
      smallest: unit * 3,
      mostLines: 4,
      standing: true,
    })
    // The picture takes its height from the headline's y, so the headline has to be set before the
    // blocks are put together.
    return {
      ground: palette.ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: 0,
          y: 0,
          width,
          height: headline.y - unit * 6,
          picture: 0,
          shape: 'box',
        },
        headline,
        { kind: 'shape', name: 'Line', ...inner, y: line, height: unit * 0.16, radius: 0, color: page.emphasis },
        ...movedDown(words, foot),
      ],
    }
  },
}

/** A large headline over a coloured ground, the picture in an arch that stands on the lower edge. */
const arch: Composition = {
  suits: (ratio) => ratio <= 1.1 && !isUpright(ratio),
  isForFew: true,
  compose: (page) => {
    const { width, height, unit, fine, palette, on } = page
    const margin = unit * 6.5
    const inner = width - margin * 2
    const ground = palette.second
    const ink = on(ground)
    const headline = headlineIn(page, {
      color: ink,
      x: margin,
      y: margin,
      width: inner,
      height: height * 0.32,
      largest: unit * 17,
      smallest: unit * 4,
      lineHeight: 0.98,
      mostLines: 3,
    })
    // The arch starts below the headline's real end, not below the room it was offered, so a short
    // headline leaves a taller picture.
    const archTop = bottomOf(headline) + unit * 7
    // Keeps the arch at least 1.35 times as tall as it is wide. With 630 left below the headline
    // and an inner width of 870, the limits are 467 and 452, so it gets 452.
    const archWidth = Math.min(inner * 0.52, (height - archTop) / 1.35)
    const sun = unit * 8
    // Words may start here at the earliest. The sun is drawn one unit below archTop, so five of
    // these six units remain as a gap.
    const top = archTop + sun + unit * 6
    const room = { x: margin, y: 0, width: inner - archWidth - unit * 5, height: height - margin - top }
    const words = setWords(page, room, { color: ink, largest: 3.5 * fine, mostColumns: 1 })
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
          width: sun,
          height: sun,
          radius: sun / 2,
          color: palette.accent,
        },
        headline,
        ...movedDown(words, height - margin - heightIn(words)),
      ],
    }
  },
}

/** Words on the left, the picture on the right; the other way round where something covers the left side. */
const beside: Composition = {
  suits: (ratio) => ratio > 1.1 && !isStrip(ratio),
  compose: (page) => {
    const { width, height, unit, fine, palette, quiet, words: free } = page
    const margin = unit * 6.5
    // The free area normally starts near the margin. Where it starts beyond 1.6 margins, the left
    // side counts as covered, and the picture goes there, ending 0.6 margins before the words.
    const isTurned = free.x > margin * 1.6
    const pictureWidth = isTurned ? free.x - margin * 0.6 : width * 0.42
    const column = isTurned ? free : { x: margin, width: width - pictureWidth - margin * 2 }
    const room = { x: column.x, width: column.width, y: 0, height: free.height * 0.6 }
    const words = setWords(page, room, { color: palette.ink, quiet, largest: 3.2 * fine, mostColumns: 2 })
    const foot = bottomOf(free) - heightIn(words)
    const line = foot - unit * 3.4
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
        headlineIn(page, {
          x: column.x,
          width: column.width,
          y: free.y,
          height: line - unit * 4 - free.y,
          largest: unit * 16,
          smallest: unit * 3,
          mostLines: 4,
        }),
        {
          kind: 'shape',
          name: 'Line',
          x: column.x,
          width: column.width,
          y: line,
          height: unit * 0.16,
          radius: 0,
          color: page.emphasis,
        },
        ...movedDown(words, foot),
      ],
    }
  },
}

/** A coloured ground, and one picture in a circle. */
const round: Composition = {
  suits: (ratio) => ratio > 1.1 && !isStrip(ratio),
  isForFew: true,
  compose: (page) => {
    const { width, height, unit, fine, palette, on, words: free } = page
    const margin = unit * 6.5
    const ground = palette.second
    const ink = on(ground)
    // The circle is held by both sides of the page: at 1500 by 1000 the limits are 800 and 690, so
    // it measures 690.
    const size = Math.min(height * 0.8, width * 0.46)
    // Of the 2.2 margins one lies left of the words, 0.6 right of the circle, and 0.6 between the
    // two.
    const column = { x: margin, width: width - size - margin * 2.2 }
    const words = setWords(
      page,
      { ...column, y: 0, height: free.height * 0.42 },
      { color: ink, largest: 2.9 * fine, mostColumns: 1 },
    )
    const foot = bottomOf(free) - heightIn(words)
    // Leaves room for the accent bar, which stands at free.y and is 0.9 units high.
    const top = free.y + unit * 6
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
          y: free.y,
          width: unit * 7,
          height: unit * 0.9,
          radius: 0,
          color: palette.accent,
        },
        headlineIn(page, {
          ...column,
          color: ink,
          y: top,
          height: foot - unit * 5 - top,
          largest: unit * 15,
          smallest: unit * 3,
          lineHeight: 1,
          mostLines: 4,
        }),
        ...movedDown(words, foot),
      ],
    }
  },
}

/**
 * Also keeps beside and round away from banners, so changing this limit moves all three.
 */
const isStrip = (ratio: number) => ratio > 2.4

/** A banner has room for one thing to be read, and for a few words below it. */
const strip: Composition = {
  suits: isStrip,
  compose: (page) => {
    const { width, height, unit, palette, words: free, quiet } = page
    // At 3000 by 1000 the share of the width decides, giving 1080; at 6000 by 1000 the height
    // does, giving 1500.
    const pictureWidth = Math.min(width * 0.36, height * 1.5)
    const x = Math.max(free.x, unit * 9)
    const column = { x, width: width - pictureWidth - x - unit * 7 }
    const words = setWords(page, { ...column, y: 0, height: height * 0.3 }, { color: quiet, largest: 7 })
    const headline = headlineIn(page, {
      ...column,
      y: 0,
      height: height * 0.46,
      largest: unit * 18,
      smallest: unit * 4,
      mostLines: 2,
    })
    const gap = words.length > 0 ? unit * 5.5 : 0
    // Headline, gap and words are centred as one stack, so both heights must be known first. In a
    // height of 500, parts of 200, 50 and 50 start at 100. Without words the gap is 0, and the
    // headline alone is centred.
    const top = (height - headline.height - gap - heightIn(words)) / 2
    const picture: Block = {
      kind: 'picture',
      name: 'Picture',
      x: width - pictureWidth,
      y: 0,
      width: pictureWidth,
      height,
      picture: 0,
      shape: 'box',
    }
    return {
      ground: palette.ground,
      blocks: [picture, { ...headline, y: top }, ...movedDown(words, top + headline.height + gap)],
    }
  },
}

export const covers: readonly Composition[] = [below, arch, beside, round, strip, ...uprightCovers]
