/*
 * Turns pixels into pen strokes by letting pens walk toward ink that is still owed. The first
 * calls of advance run a generator that reads the picture and builds the map of owed ink; later
 * calls move the pens in rounds. A step picks a turn, pays for the stroke in the shared map and
 * stores the stroke, so each pen sees what the others have covered. As the map's progress grows,
 * more pens join and strokes become shorter, narrower and darker. A pen that runs dry or grows old
 * is seeded elsewhere, by a jump or along a faint arc.
 */
import { clamp, lerp } from 'basics/numbers'
import { distance, type Random, smoothstep } from '../curves'
import { InkBuffer, inkTone, packedToneBase, paletteInkTone } from './InkBuffer'
import { OwedInk } from './OwedInk'
import { type PictureDemand, readDemand } from './readDemand'

export const penCount = 10
const doneAt = 0.88
/** The turns that a pen weighs at every step, in radians. */
const turns = Array.from({ length: 9 }, (_, i) => {
  // Nine angles from -1.3 to 1.3 in steps of 0.325; the fifth is 0, straight on.
  const angle = ((2 * i) / 8 - 1) * 1.3
  return { angle, cos: Math.cos(angle), sin: Math.sin(angle) }
})

/** A faint arc on the paper to the place where the pen goes on. */
interface Travel {
  readonly x0: number
  readonly y0: number
  readonly cx: number
  readonly cy: number
  readonly x1: number
  readonly y1: number
  /**
   * The share of the arc covered in one step; t runs from 0 to 1.
   */
  readonly dt: number
  t: number
}

interface Pen {
  readonly index: number
  readonly weight: number
  x: number
  y: number
  /** Middle of the last stroke: lines are curves through these middles. */
  mx: number
  my: number
  heading: number
  /** The turn that it tends to. */
  spin: number
  /**
   * False after a jump, so that no curve joins the old place to the new one.
   */
  down: boolean
  /** Steps without ink in reach. */
  starve: number
  /**
   * Inking steps since the last seed; steps along a travel arc don't count.
   */
  age: number
  life: number
  dead: boolean
  /**
   * While set, the pen only follows this arc: it weighs no turns and pays no ink.
   */
  travel: Travel | undefined
  /** The darkness along its way. */
  tone: number
  /**
   * Zone number from 0 to 2, used as the tone of strokes that aren't in the dark.
   */
  accent: number
}

interface PenSimulation {
  readonly ink: InkBuffer
  readonly done: boolean
  /** Lets every pen take up to this many steps. The first calls only read the picture, a part at a time. */
  advance(rounds: number): void
}

/** Ten pens that turn a picture into ink, drawn toward whatever still owes the most. No two runs are alike. */
export function simulatePens(
  rgba: Uint8ClampedArray,
  width: number,
  height: number,
  density: number,
  palette: boolean,
  random: Random = Math.random,
): PenSimulation {
  // Made before the picture is read, so a caller that stops early still gets a buffer, if an empty
  // one.
  const ink = new InkBuffer()
  const preparing = (function* () {
    const picture = yield* readDemand(rgba, width, height, density, palette)
    return new Pens(picture, yield* OwedInk.of(picture), ink, random)
  })()
  let pens: Pens | undefined
  return {
    ink,
    get done() {
      return pens?.done ?? false
    },
    advance(rounds) {
      if (pens) return pens.advance(rounds)
      // One call advances the reading by one yield, whatever rounds says. Only the generator's
      // return value is a Pens; the yields before it leave pens undefined and done false.
      pens = preparing.next().value ?? undefined
    },
  }
}

class Pens {
  done = false
  private readonly pens: readonly Pen[]
  private readonly zonePhases: readonly [number, number, number]
  private readonly stepBudget: number
  private steps = 0

  constructor(
    private readonly picture: PictureDemand,
    private readonly owed: OwedInk,
    private readonly ink: InkBuffer,
    private readonly random: Random,
  ) {
    // Ends the drawing even if progress stalls below doneAt. A reference of 1100 would allow 80000
    // steps, counted over all pens together.
    this.stepBudget = (8 * owed.reference) / 0.11
    // Must come before the pens, because seeding a new pen already asks for its zone.
    this.zonePhases = [this.between(0, 6.28), this.between(0, 6.28), this.between(0, 6.28)]
    this.pens = Array.from({ length: penCount }, (_, index) => this.newPen(index))
  }

  advance(rounds: number): void {
    for (let round = 0; round < rounds && !this.done; round++) {
      const progress = this.owed.progress
      // Two pens at the start, six at progress 0.1 and all ten from 0.2 on.
      const active = Math.ceil(lerp(2, penCount, smoothstep(0, 0.2, progress)))
      const before = this.steps
      for (let index = 0; index < active; index++) {
        const pen = this.pens[index]!
        if (pen.dead) continue
        this.step(pen, progress)
        this.steps++
      }
      // A round without a step means that the active pens are all dead. Progress was read before
      // the round, so reaching doneAt is noticed one round later.
      this.done = this.steps === before || progress >= doneAt || this.steps > this.stepBudget
    }
  }

  private step(pen: Pen, progress: number) {
    if (pen.travel) return this.travelOn(pen, pen.travel)
    const { owed, random } = this
    // From long, loose and faint to short, detailed and dark.
    const detail = smoothstep(0.02, 0.42, progress)
    const stride = lerp(4.6, 1.7, detail) * pen.weight
    // A random walk that fades: as 0.14 / 0.035 is 4, spin stays within 4 either way.
    pen.spin = 0.965 * pen.spin + this.between(-0.14, 0.14)
    if (random() < 0.012) pen.spin = -pen.spin
    const { turn, gain } = this.chooseTurn(pen, stride, detail)
    pen.heading += 0.7 * turn + 0.12 * pen.spin
    // The clamp keeps the demand lookup below in bounds. That lookup takes owed.width as its row
    // length, so the map and the picture must have the same size.
    const x = clamp(pen.x + stride * Math.cos(pen.heading), 0, owed.width - 1)
    const y = clamp(pen.y + stride * Math.sin(pen.heading), 0, owed.height - 1)

    const least = lerp(0.3, 0.12, detail)
    // With detail 0, a gain of 0 gives a strength of 0.3 and a gain of 0.5 gives 0.75.
    const strength = clamp(least + 0.9 * gain, least, 1)
    const width = lerp(1.25, 0.55, detail) * pen.weight
    const alpha = lerp(0.11, 0.36, detail) * strength
    pen.tone = lerp(pen.tone, this.picture.demand[Math.floor(y) * owed.width + Math.floor(x)]!, 0.08)
    // Demand is -ln(1 - darkness) * scale, so 1.05 times the scale is a darkness of about 0.65.
    // Since tone is a slow average, a single dark pixel doesn't switch the pen to ink.
    const tone = pen.tone > 1.05 * this.picture.scale ? inkTone : pen.accent
    // Has to run before drawTo, which moves pen.x and pen.y to the new point.
    owed.payAlong(pen.x, pen.y, x, y, alpha * width)
    this.drawTo(pen, x, y, width, alpha, tone)

    const left = owed.fine(x, y)
    if (left > 1.7 && random() < 0.02) this.blot(pen, Math.min(2, left - 1.2))
    pen.age++
    // Counts poor steps in a row; one good step starts it over. More than 16 are borne at first,
    // more than 3 later.
    pen.starve = gain < 0.05 ? pen.starve + 1 : 0
    if (pen.starve > lerp(16, 3, detail) || pen.age > pen.life) this.seed(pen, pen.x, pen.y, progress)
  }

  /** Looks a step and further ahead in nine directions; the most owed ink wins, and a pen doesn't like sharp turns. */
  private chooseTurn(pen: Pen, stride: number, detail: number): { turn: number; gain: number } {
    const { random } = this
    const reach = 2 * stride + lerp(7, 1.2, detail)
    const fineShare = lerp(0.15, 0.85, detail)
    const [cos, sin] = [Math.cos(pen.heading), Math.sin(pen.heading)]
    let best = turns[0]!
    let bestGain = 0
    let bestScore = Number.NEGATIVE_INFINITY
    for (const turn of turns) {
      // Rotates the heading by the turn with the angle sum formulas, which spares a sine and
      // cosine for each candidate.
      const dx = cos * turn.cos - sin * turn.sin
      const dy = sin * turn.cos + cos * turn.sin
      const gain =
        0.6 * this.owed.ahead(pen.x + reach * dx, pen.y + reach * dy, fineShare) +
        0.4 * this.owed.ahead(pen.x + stride * dx, pen.y + stride * dy, fineShare)
      // Measured from the spin, not from straight on, so a curling pen goes on curling where gains
      // are equal. With a spin of 0.65, going straight keeps about 86% of its gain.
      const unease = Math.abs(turn.angle - pen.spin)
      const score = gain * (1 - 0.22 * unease) - 0.025 * unease + 0.04 * random()
      if (score <= bestScore) continue
      bestScore = score
      bestGain = gain
      best = turn
    }
    return { turn: best.angle, gain: bestGain }
  }

  private travelOn(pen: Pen, travel: Travel) {
    // Capped at exactly 1, so the last step lands on the new place and the test below ends the
    // arc.
    const t = (travel.t = Math.min(1, travel.t + travel.dt))
    const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2]
    const x = a * travel.x0 + b * travel.cx + c * travel.x1
    const y = a * travel.y0 + b * travel.cy + c * travel.y1
    // Needs the old position, so it comes before drawTo.
    pen.heading = Math.atan2(y - pen.y, x - pen.x)
    this.drawTo(pen, x, y, 0.5, 0.065, pen.accent)
    if (t === 1) pen.travel = undefined
  }

  /** Gives a pen a new place near (x, y) that owes ink, or ends it when none is left anywhere. */
  private seed(pen: Pen, x: number, y: number, progress: number) {
    const place = this.findNear(x, y) ?? this.findAnywhere()
    if (!place) {
      pen.dead = true
      return
    }
    // Set before the choice between arc and jump, so an arc already has the accent of its
    // destination.
    pen.accent = this.zone(place.x, place.y)
    pen.starve = 0
    pen.age = 0
    pen.life = this.between(120, 520)
    const [dx, dy] = [place.x - pen.x, place.y - pen.y]
    const way = Math.hypot(dx, dy)
    // Arcs belong to the early drawing: the chance is 30% at progress 0 and 7.5% at 0.5. New pens
    // aren't down yet and are placed directly.
    if (pen.down && way > 30 && this.random() < 0.3 * (1 - progress) ** 2) {
      const bend = this.between(0.25, 0.7) * (this.random() < 0.5 ? -1 : 1)
      // The control point lies beside the middle of the way, bend times its length off. A way of
      // 70 with a bend of 0.5 takes 70 * 1.5 / 7 = 15 steps.
      pen.travel = {
        x0: pen.x,
        y0: pen.y,
        cx: (pen.x + place.x) / 2 - bend * dy,
        cy: (pen.y + place.y) / 2 + bend * dx,
        x1: place.x,
        y1: place.y,
        dt: 1 / Math.max(3, Math.ceil((way * (1 + Math.abs(bend))) / 7)),
        t: 0,
      }
      return
    }
    pen.down = false
    // The middle moves too, or the next stroke would start at the old place and cross the paper.
    pen.x = pen.mx = place.x
    pen.y = pen.my = place.y
    pen.heading = this.between(0, 2 * Math.PI)
  }

  private findNear(x: number, y: number) {
    const { owed, random } = this
    for (let i = 0; i < 36; i++) {
      // The search disc grows from a radius of 12 to about 1360; the square root spreads the tries
      // evenly over its area.
      const away = (12 + 1.1 * i * i) * Math.sqrt(random())
      const direction = this.between(0, 2 * Math.PI)
      const place = { x: x + away * Math.cos(direction), y: y + away * Math.sin(direction) }
      if (!owed.isInside(place.x, place.y)) continue
      // The random bar between 0.08 and 0.78 favours places that owe much without ruling out
      // poorer ones.
      if ((owed.fine(place.x, place.y) + owed.coarse(place.x, place.y)) / 2 > 0.08 + 0.7 * random()) return place
    }
    return undefined
  }

  private findAnywhere() {
    const { owed } = this
    // Random probes, not a full search: undefined means that none of the 300 hit a place owing
    // enough.
    for (let i = 0; i < 300; i++) {
      const place = { x: this.between(1, owed.width - 1), y: this.between(1, owed.height - 1) }
      if (owed.fine(place.x, place.y) > 0.06) return place
    }
    return undefined
  }

  private blot(pen: Pen, extra: number) {
    const tone = this.random() < 0.35 ? pen.accent : inkTone
    const radius = this.between(0.7, 1.4 + extra)
    this.dot(pen, pen.x, pen.y, radius, tone)
    const reach = Math.floor(radius)
    for (let j = -reach; j <= reach; j++) {
      for (let i = -reach; i <= reach; i++) {
        // Pays for the pixels under the blot so that pens don't return to it. The droplets below,
        // three at most, are drawn without paying.
        if (i * i + j * j <= radius * radius) this.owed.pay(pen.x + i, pen.y + j, 2.2)
      }
    }
    for (let droplets = Math.floor(4 * this.random()); droplets > 0; droplets--) {
      const size = this.between(0.25, 0.9)
      const away = this.between(4, 22)
      const direction = pen.heading + this.between(-0.6, 0.6)
      this.dot(pen, pen.x + away * Math.cos(direction), pen.y + away * Math.sin(direction), size, tone)
    }
  }

  private dot(pen: Pen, x: number, y: number, size: number, tone: number) {
    // A segment of almost no length, its width twice the radius; strokes pass a cap of 0 instead
    // of 1.
    this.store(pen, x, y, x + 0.01, y, 2 * size, 0.88, 1, tone)
  }

  private drawTo(pen: Pen, x: number, y: number, width: number, alpha: number, tone: number) {
    const [mx, my] = [(pen.x + x) / 2, (pen.y + y) / 2]
    // The old pen position is the control point of a curve between the two middles. When these lie
    // over 3 pixels apart, the curve is split at its halfway point into two straight segments;
    // otherwise one will do.
    if (pen.down && distance(pen.mx, pen.my, mx, my) > 3) {
      const cx = 0.25 * pen.mx + 0.5 * pen.x + 0.25 * mx
      const cy = 0.25 * pen.my + 0.5 * pen.y + 0.25 * my
      this.store(pen, pen.mx, pen.my, cx, cy, width, alpha, 0, tone)
      this.store(pen, cx, cy, mx, my, width, alpha, 0, tone)
    } else {
      this.store(pen, pen.mx, pen.my, mx, my, width, alpha, 0, tone)
    }
    pen.mx = mx
    pen.my = my
    pen.x = x
    pen.y = y
    pen.down = true
  }

  private store(
    pen: Pen,
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    width: number,
    alpha: number,
    cap: 0 | 1,
    tone: number,
  ) {
    const { width: w, height: h } = this.picture
    // Moves the origin to the centre and measures in picture heights: in a picture of 160 by 100,
    // pixel 120, 25 becomes 0.4, -0.25. The picture's own colour at the segment's middle wins over
    // the given tone.
    this.ink.add(
      (x0 - w / 2) / h,
      y0 / h - 0.5,
      (x1 - w / 2) / h,
      y1 / h - 0.5,
      width / h,
      alpha,
      cap,
      this.pictureTone((x0 + x1) / 2, (y0 + y1) / 2) ?? tone,
      pen.index,
    )
  }

  /** The picture's own colour there, in pictures that keep theirs. */
  private pictureTone(x: number, y: number): number | undefined {
    const { colors, width, height } = this.picture
    if (!colors) return undefined
    // Clamped because droplets can land outside the picture.
    const color = colors[clamp(Math.floor(y), 0, height - 1) * width + clamp(Math.floor(x), 0, width - 1)]!
    return color < 0 ? paletteInkTone : packedToneBase + color
  }

  /** The accent of a region: three slow waves over the picture part it into loose zones. */
  private zone(x: number, y: number): number {
    const { height } = this.picture
    const [a, b, c] = this.zonePhases
    const wave =
      Math.sin((4.3 * x) / height + a) + Math.sin((3.6 * y) / height + b) + Math.sin((2.9 * (x + y)) / height + c)
    // The sum runs from -3 to 3; the middle band takes accent 1.
    return wave < -0.55 ? 0 : wave < 0.55 ? 1 : 2
  }

  private newPen(index: number): Pen {
    const pen: Pen = {
      index,
      weight: this.between(0.8, 1.25),
      x: 0,
      y: 0,
      mx: 0,
      my: 0,
      heading: 0,
      spin: this.between(-0.6, 0.6),
      down: false,
      starve: 0,
      age: 0,
      life: 0,
      dead: false,
      travel: undefined,
      tone: 0,
      accent: 0,
    }
    // Fills in the zeros above. On a picture that owes nothing the pen is dead from the start, and
    // the first round ends the drawing.
    this.seed(pen, this.between(0, this.picture.width), this.between(0, this.picture.height), 0)
    return pen
  }

  private between(from: number, to: number): number {
    return from + (to - from) * this.random()
  }
}
