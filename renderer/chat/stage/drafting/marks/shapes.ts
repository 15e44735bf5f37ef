/** Marks made of filled shapes: bars, codes, dials, swatches, beams of light. */
import { times } from '../dice'
import { markStyle } from './MarkStyle'
import { circle, dot, faded, line, plus, sweep } from './strokes'

export const bar = markStyle({
  weight: 6,
  alpha: [0.55, 0.95],
  init: (dice) => ({
    w: dice.between(180, 560),
    h: dice.between(5, 20),
    tail: dice.chance(0.45),
    companion: dice.chance(0.4),
    gap: dice.between(10, 28),
    companionWidth: dice.between(0.5, 0.88),
    dir: dice.pick([-1, 1]),
  }),
  draw(context, { w, h, tail, companion, gap, companionWidth, dir }, { ink, inkRGB }) {
    if (tail) {
      // The far end is the ink itself at zero opacity. Fading to a transparent black instead would
      // shift the hue along the way.
      context.fillStyle = sweep(context, w, dir, [
        [0, ink],
        [0.55, ink],
        [1, `rgba(${inkRGB},0)`],
      ])
    }
    context.fillRect(-w / 2, -h / 2, w, h)
    // Puts the plain ink back, or the companion line would be painted with the bar's gradient.
    context.fillStyle = ink
    // The line starts 12% into the bar and is at most 88% as wide, so it never passes the bar's
    // right end: with `w` 400 it starts at -152 and ends at 200 at the latest.
    if (companion) context.fillRect(-w / 2 + w * 0.12, h / 2 + gap, w * companionWidth, 1.2)
  },
})

const gradientSteps = 14

export const gradientBar = markStyle({
  weight: 3,
  alpha: [0.7, 1],
  init: (dice) => ({
    w: dice.between(120, 280),
    h: dice.between(22, 44),
    accent: dice.chance(0.5),
    dir: dice.pick([-1, 1]),
    steps: dice.chance(0.4),
  }),
  draw(context, { w, h, accent, dir, steps }, colors) {
    const clearInk = `rgba(${colors.inkRGB},0)`
    if (!steps) {
      // With the accent, the ink has faded out at 55% and the accent is full from 75% on; without
      // it, the ink fades over the whole width.
      context.fillStyle = sweep(
        context,
        w,
        dir,
        accent
          ? [
              [0, colors.ink],
              [0.55, clearInk],
              [0.75, colors.accent],
              [1, colors.accent],
            ]
          : [
              [0, colors.ink],
              [1, clearInk],
            ],
      )
      context.fillRect(-w / 2, -h / 2, w, h)
      return
    }
    const cell = w / gradientSteps
    for (let index = 0; index < gradientSteps; index++) {
      // Dividing by one less than the number of cells lets the first cell be exactly 0 and the
      // last exactly 1.
      const along = index / (gradientSteps - 1)
      const position = dir === 1 ? along : 1 - along
      // The ink thins out faster than linearly: at position 0.25 its opacity is about 0.65. With
      // the accent, the second half rises in that colour instead, to 0.475 at position 0.75 and
      // 0.95 at the end.
      context.fillStyle =
        accent && position > 0.5
          ? `rgba(${colors.accentRGB},${(position - 0.5) * 2 * 0.95})`
          : `rgba(${colors.inkRGB},${(1 - position) ** 1.5})`
      // Half a pixel more closes the seam to the next cell.
      context.fillRect(-w / 2 + index * cell, -h / 2, cell + 0.5, h)
    }
  },
})

export const barcode = markStyle({
  weight: 6,
  alpha: [0.55, 0.9],
  init(dice) {
    const width = dice.between(200, 460)
    const count = dice.integer(24, 60)
    const h = dice.between(10, 24)
    const bars: { x: number; w: number; h: number; opacity: number }[] = []
    // Stops at the width or at the number of bars, whichever comes first. `width / count` is at
    // least 200 / 60, about 3.3, so the range for the space between bars is never turned around.
    for (let x = 0; x < width && bars.length < count; ) {
      const w = dice.pick([1, 1, 1.5, 2, 3, 5])
      const opacity = dice.chance(0.35) ? dice.between(0.15, 0.45) : 1
      // `x` counts from the left edge; taking off half the width puts the code around the origin.
      bars.push({ x: x - width / 2, w, h: dice.chance(0.8) ? h : h * dice.between(0.35, 0.7), opacity })
      x += w + dice.between(2, width / count)
    }
    return { bars, tint: dice.chance(0.25) }
  },
  draw(context, { bars, tint }, colors) {
    for (const { x, w, h, opacity } of bars) {
      // Only the faint bars take the tint; the full ones stay in ink.
      context.fillStyle = tint && opacity < 1 ? colors.tint : colors.ink
      faded(context, opacity, () => context.fillRect(x, -h / 2, w, h))
    }
  },
})

export const dial = markStyle({
  weight: 4,
  alpha: [0.5, 0.9],
  init: (dice) => ({
    r: dice.between(14, 44),
    rings: dice.integer(2, 4),
    stem: dice.chance(0.7),
    stemLen: dice.between(60, 260),
    stemUp: dice.chance(0.5),
    filled: dice.chance(0.5),
    dashed: dice.chance(0.4),
  }),
  draw(context, { r, rings, stem, stemLen, stemUp, filled, dashed }) {
    for (let ring = 0; ring < rings; ring++) {
      // Each ring is 22% of `r` smaller than the last: 40, 31.2, 22.4 and 13.6 for an `r` of 40.
      // More than five rings would give `arc` a negative radius, which throws. Only the innermost
      // ring can be dashed.
      circle(context, 0, 0, r * (1 - ring * 0.22), { dash: dashed && ring === rings - 1 ? [2, 3] : [] })
    }
    // At 0.28 of `r` the filled centre stays inside even the fourth ring, at 0.34.
    dot(context, 0, 0, filled ? r * 0.28 : 2)
    const up = stemUp ? -1 : 1
    // The stem starts on the outermost ring, not in the centre, so it doesn't cross the dial.
    if (stem) line(context, [0, up * r, 0, up * (r + stemLen)], { width: 1.5 })
  },
})

export const chevrons = markStyle({
  weight: 4,
  alpha: [0.6, 0.95],
  init: (dice) => ({
    n: dice.integer(5, 12),
    size: dice.between(8, 14),
    gap: dice.between(1.1, 1.5),
    dir: dice.pick([-1, 1]),
  }),
  draw(context, { n, size, gap, dir }) {
    for (let index = 0; index < n; index++) {
      const base = (index - n / 2) * size * gap
      // The opacity climbs to 1 at the last chevron; of five, the first has 0.344.
      faded(context, 0.18 + (0.82 * (index + 1)) / n, () => {
        context.beginPath()
        // `dir` mirrors both the places and the tips, so the strongest chevron is in front
        // whichever way they point.
        context.moveTo(dir * base, -size / 2)
        context.lineTo(dir * base, size / 2)
        context.lineTo(dir * (base + size * 0.8), 0)
        context.fill()
      })
    }
  },
})

export const crosses = markStyle({
  weight: 3,
  alpha: [0.6, 0.95],
  init: (dice) => ({ n: dice.pick([2, 3, 3, 4]), size: dice.between(6, 10), gap: dice.between(16, 26) }),
  draw(context, { n, size, gap }) {
    for (let index = 0; index < n; index++) plus(context, (index - (n - 1) / 2) * gap, 0, size, 1.2)
  },
})

export const circles = markStyle({
  weight: 4,
  alpha: [0.6, 0.95],
  init: (dice) => ({
    r: dice.between(5, 12),
    gap: dice.between(2.4, 3.2),
    vertical: dice.chance(0.3),
    fills: times(3, () => dice.pick([0, 0, 0.5, 1])),
  }),
  draw(context, { r, gap, vertical, fills }) {
    fills.forEach((fill, index) => {
      // The middle circle is on the origin. `gap` counts in radii, and being above 2 it keeps the
      // circles apart: a radius of 10 and a gap of 2.4 give -24, 0 and 24.
      const along = (index - 1) * r * gap
      const [x, y] = vertical ? [0, along] : [along, 0]
      circle(context, x, y, r, { width: 1.2 })
      if (fill === 1) dot(context, x, y, r)
      if (fill === 0.5) {
        context.beginPath()
        // From the top clockwise to the bottom; `fill` closes the arc with a straight line, which
        // leaves the right half filled.
        context.arc(x, y, r, -Math.PI / 2, Math.PI / 2)
        context.fill()
      }
    })
  },
})

/**
 * The opacity is far lower than for the other styles, since a wedge covers a large area like a
 * beam of light.
 */
export const wedge = markStyle({
  weight: 3,
  alpha: [0.05, 0.11],
  init: (dice) => ({
    angle: dice.pick([0, 0, Math.PI / 12, -Math.PI / 12, Math.PI / 7, -Math.PI / 7]),
    len: dice.between(300, 760),
    w0: dice.between(4, 30),
    w1: dice.between(80, 220),
    dir: dice.pick([-1, 1]),
  }),
  draw(context, { angle, len, w0, w1, dir }) {
    context.rotate(angle)
    // Coming after the rotation, the mirroring acts along the wedge's own axis: it swaps the
    // narrow and the wide end and leaves the slope alone. The caller's `restore` undoes both.
    context.scale(dir, 1)
    context.beginPath()
    context.moveTo(-len / 2, -w0 / 2)
    context.lineTo(len / 2, -w1 / 2)
    context.lineTo(len / 2, w1 / 2)
    context.lineTo(-len / 2, w0 / 2)
    context.fill()
  },
})

export const block = markStyle({
  weight: 1,
  alpha: [0.6, 0.95],
  // The window starts 15% from the left and is at most half as wide as the block, so it ends at
  // 65% and stays enclosed.
  init: (dice) => ({
    w: dice.between(60, 160),
    h: dice.between(40, 110),
    win: dice.chance(0.6),
    winW: dice.between(0.25, 0.5),
    mark: dice.chance(0.5),
  }),
  draw(context, { w, h, win, winW, mark }) {
    context.fillRect(-w / 2, -h / 2, w, h)
    // A window through everything, whatever lies beneath.
    if (win) context.clearRect(-w / 2 + w * 0.15, -h * 0.12, w * winW, h * 0.24)
    // Outside the upper right corner: the arms of 6 leave 12 pixels free beside the block and 6
    // above it.
    if (mark) plus(context, w / 2 + 18, -h / 2 - 12, 6)
  },
})

export const swatches = markStyle({
  weight: 3,
  alpha: [0.6, 0.95],
  // Seven tones are thrown whatever `n` is; seven is also its upper limit, so `draw` can cut the
  // list to `n` and never runs short.
  init: (dice) => ({
    n: dice.integer(3, 7),
    size: dice.between(6, 14),
    gap: dice.between(1.2, 1.8),
    tones: times(7, () => dice.pick([1, 1, 0.6, 0.35, 0.15])),
  }),
  draw(context, { n, size, gap, tones }) {
    tones.slice(0, n).forEach((tone, index) => {
      // `gap` is a multiple of the size: four swatches of 10 with a gap of 1.5 begin at -30, -15,
      // 0 and 15.
      faded(context, tone, () => context.fillRect((index - n / 2) * size * gap, -size / 2, size, size))
    })
  },
})
