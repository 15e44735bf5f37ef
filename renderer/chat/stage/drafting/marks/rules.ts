/** Marks made of lines: plumb lines, guides, rulers, waves. */
import { times } from '../dice'
import { markStyle } from './MarkStyle'
import { circle, dot, line } from './strokes'

export const plumb = markStyle({
  weight: 6,
  alpha: [0.5, 0.9],
  // A value listed twice in `pick` takes two of the places, which makes thin lines the more common
  // ones.
  init: (dice) => ({
    len: dice.between(140, 480),
    lw: dice.pick([1, 1, 1.5, 3]),
    dot: dice.chance(0.6),
    dotR: dice.between(2, 4),
    cap: dice.chance(0.4),
    capW: dice.between(10, 28),
  }),
  draw(context, spec) {
    const end = spec.len / 2
    line(context, [0, -end, 0, end], { width: spec.lw })
    if (spec.dot) dot(context, 0, end, spec.dotR)
    // The cap sits at the upper end, opposite the dot, and goes back to width 1 however thick the
    // plumb line is.
    if (spec.cap) line(context, [-spec.capW / 2, -end, spec.capW / 2, -end])
  },
})

export const comb = markStyle({
  weight: 4,
  alpha: [0.5, 0.9],
  init(dice) {
    const n = dice.integer(4, 9)
    let height = dice.between(120, 300)
    // Each height is a share of the one before, so the callback changes `height` as it goes and
    // depends on running in index order: 200, then × 0.6 = 120, then × 0.7 = 84.
    const heights = times(n, (index) => (index === 0 ? height : (height *= dice.between(0.55, 0.8))))
    return {
      heights,
      gap: dice.between(7, 14),
      lw: dice.pick([1, 1, 1.5, 2.5]),
      dir: dice.pick([-1, 1]),
      base: dice.chance(0.5),
      baseTail: dice.between(40, 200),
    }
  },
  draw(context, { heights, gap, lw, dir, base, baseTail }) {
    const end = ((heights.length - 1) * gap) / 2
    heights.forEach((height, index) => {
      // Subtracting `end` centres the teeth on the origin; a `dir` of -1 mirrors them, so that the
      // tallest stands at the right.
      const x = dir * (index * gap - end)
      line(context, [x, 0, x, -height], { width: lw })
    })
    if (base) line(context, [-end - 20, 0, end + baseTail, 0], { width: 2.5 })
  },
})

export const guide = markStyle({
  weight: 8,
  alpha: [0.45, 0.8],
  init: (dice) => ({
    len: dice.between(220, 700),
    vertical: dice.chance(0.35),
    dash: dice.pick([
      [1.5, 5],
      [2, 4],
      [1, 7],
    ]),
    ends: dice.chance(0.5),
    endR: dice.between(1.5, 3),
  }),
  draw(context, { len, vertical, dash, ends, endR }) {
    // Half the guide as a vector from the origin. Its negative is the other end: a vertical guide
    // of 400 runs from (0, -200) to (0, 200).
    const [x, y] = vertical ? [0, len / 2] : [len / 2, 0]
    line(context, [-x, -y, x, y], { dash })
    if (!ends) return
    dot(context, -x, -y, endR)
    dot(context, x, y, endR)
  },
})

export const fan = markStyle({
  weight: 6,
  alpha: [0.4, 0.75],
  init(dice) {
    // At least three lines, which also keeps the division by `count - 1` below away from zero.
    const count = dice.integer(3, 7)
    const spread = dice.between(0.35, 1.1)
    // Canvas y grows downwards, so -π/2 opens the fan upwards and π/2 downwards.
    const base = dice.chance(0.5) ? -Math.PI / 2 : Math.PI / 2
    // The angles are spread evenly around `base` and then shaken a little: five lines with a
    // spread of 1 lie at -0.5, -0.25, 0, 0.25 and 0.5 radians from it, give or take 0.03.
    return {
      lines: times(count, (index) => ({
        angle: base + (index / (count - 1) - 0.5) * spread + dice.between(-0.03, 0.03),
        len: dice.between(200, 520),
        dash: dice.chance(0.75) ? [3, 4] : [],
      })),
      vertexR: dice.between(2, 4),
      ring: dice.chance(0.5),
    }
  },
  draw(context, { lines, vertexR, ring }) {
    for (const { angle, len, dash } of lines) {
      line(context, [0, 0, Math.cos(angle) * len, Math.sin(angle) * len], { dash })
    }
    dot(context, 0, 0, vertexR)
    if (ring) circle(context, 0, 0, vertexR * 3.2)
  },
})

export const ruler = markStyle({
  weight: 5,
  alpha: [0.5, 0.85],
  init: (dice) => ({
    w: dice.between(160, 420),
    step: dice.between(6, 11),
    every: dice.pick([4, 5, 10]),
    tall: dice.between(7, 12),
    short: dice.between(3, 5),
    above: dice.chance(0.5),
  }),
  draw(context, { w, step, every, tall, short, above }) {
    const left = -w / 2
    line(context, [left, 0, -left, 0])
    const up = above ? -1 : 1
    // All ticks go into one path and are stroked once, with the width of 1 and the solid dash that
    // the call of `line` above has set.
    context.beginPath()
    // Multiplying instead of adding up keeps rounding errors from growing. The last tick may stop
    // short of the end: with `w` 200 and `step` 9 it is number 22, at 198.
    for (let tick = 0; tick * step <= w; tick++) {
      const x = left + tick * step
      context.moveTo(x, 0)
      // Tick 0 is a tall one, and so is each multiple of `every` after it.
      context.lineTo(x, up * (tick % every === 0 ? tall : short))
    }
    context.stroke()
  },
})

export const wave = markStyle({
  weight: 4,
  alpha: [0.55, 0.9],
  init: (dice) => ({
    len: dice.between(240, 560),
    amp: dice.between(6, 16),
    lambda: dice.between(34, 70),
    lw: dice.pick([1, 1.2, 1.6]),
    phase: dice.between(0, Math.PI * 2),
    tail: dice.chance(0.5),
    tailLength: dice.between(60, 200),
  }),
  draw(context, { len, amp, lambda, lw, phase, tail, tailLength }) {
    const end = len / 2
    // One full swing for each `lambda` pixels; `phase` decides where in the swing the middle of
    // the wave lies.
    const height = (x: number) => Math.sin((x / lambda) * Math.PI * 2 + phase) * amp
    context.lineWidth = lw
    context.beginPath()
    // The first `lineTo` on an empty path only sets the starting point, so no `moveTo` is needed.
    // Steps of 2 pixels are short against a wavelength of at least 34.
    for (let x = -end; x <= end; x += 2) context.lineTo(x, height(x))
    context.stroke()
    // The dashed tail goes on level from the height that the wave has at its right end.
    if (tail) line(context, [end, height(end), end + tailLength, height(end)], { dash: [2, 4] })
  },
})

export const dotrows = markStyle({
  weight: 5,
  alpha: [0.5, 0.85],
  init: (dice) => ({
    rows: times(dice.integer(3, 9), () => ({ len: dice.between(60, 220), offset: dice.between(-40, 40) })),
    gap: dice.between(5, 9),
    dash: dice.pick([
      [1.5, 4],
      [2, 3],
      [1, 5],
    ]),
    lw: dice.pick([1, 1.5, 2]),
  }),
  draw(context, { rows, gap, dash, lw }) {
    rows.forEach(({ len, offset }, index) => {
      // Centres the stack on the origin: five rows with a gap of 6 lie at -12, -6, 0, 6 and 12.
      const y = (index - (rows.length - 1) / 2) * gap
      line(context, [offset - len / 2, y, offset + len / 2, y], { width: lw, dash })
    })
  },
})

export const drips = markStyle({
  weight: 5,
  alpha: [0.5, 0.85],
  // The power pushes the throws towards zero, so short drips outnumber long ones: 0.5 becomes
  // about 0.33, which with a factor of 120 gives a height of about 50. The 10 added is the least
  // height.
  init: (dice) => ({
    heights: times(dice.integer(8, 22), () => dice.between(0, 1) ** 1.6 * dice.between(60, 180) + 10),
    gap: dice.between(4, 8),
    rule: dice.chance(0.7),
    up: dice.chance(0.3),
    dashed: dice.chance(0.7),
  }),
  draw(context, { heights, gap, rule, up, dashed }) {
    const end = ((heights.length - 1) * gap) / 2
    heights.forEach((height, index) => {
      const x = index * gap - end
      line(context, [x, 0, x, up ? -height : height], { dash: dashed ? [2, 3] : [] })
    })
    // `line` sets the dash anew in each call, so the rule is solid even after dashed drips.
    if (rule) line(context, [-end - 8, 0, end + 8, 0], { width: 2 })
  },
})
