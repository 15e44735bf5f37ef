import type { Rectangle } from 'configurations/placements'
import type { Block } from 'platform/engine-module/scene-form'
import { capHeight, firstBaseline } from '../typefaces'
import { measured } from './measured'
import { contentsOf, type OpenScene } from './OpenScene'
import { faceOf } from './texts'

interface Thing {
  readonly block: Block
  /** Where it is seen. */
  readonly frame: Rectangle
  /** A picture can give so much of its height. */
  readonly elastic: number
}

/** The lines of a text and the size of its letters. */
export interface SetText {
  readonly size: number
  readonly lines: readonly string[]
}

/** 1 is down, -1 is up. */
type Way = 1 | -1

export interface Surroundings {
  /** How much higher the text may get. */
  readonly spare: number
  /** Lets the text be so much higher: what is in the way moves, and pictures give some of their height. */
  readonly give: (height: number) => void
}

/** What a picture gives of its height, and a gap between two things. */
const ofPicture = 0.45
const ofGap = 0.15

const startOf = ({ frame }: Thing, way: Way) => (way > 0 ? frame.y : -frame.y - frame.height)
const endOf = ({ frame }: Thing, way: Way) => (way > 0 ? frame.y + frame.height : -frame.y)

/** What stands above and below a text that is set like this, and would make room for it. On its grounds it may go on standing. */
export function surroundingsOf(
  open: OpenScene,
  page: Block,
  text: Block,
  set: SetText,
  grounds: readonly Block[],
): Surroundings {
  const all = thingsWith(open, page, text, set).filter(({ block }) => !grounds.includes(block))
  const own = all.find(({ block }) => block === text)
  if (!own) return { spare: 0, give: () => {} }
  const others = all.filter((thing) => thing !== own && !isBehind(thing.frame, own.frame))
  // The smallest one is the card on which it stands, with whatever else is there.
  const [card] = all
    .filter((thing) => thing !== own && !others.includes(thing) && thing.frame.height < page.values.height * 0.95)
    .sort((a, b) => a.frame.height - b.frame.height)
  const onCard = card && others.filter(({ frame }) => isBehind(card.frame, frame))
  const things = [own, ...(onCard ?? others)]
  const room = card ? withinPage(card, page, things) : { y: 0, height: page.values.height }
  const sideOf = (way: 1 | -1) => new Side(open, things, own, way, edgeOf(room, things, way))
  const [down, up] = [sideOf(1), sideOf(-1)]
  return {
    spare: down.most + up.most,
    give: (height) => {
      const below = Math.min(height, down.most)
      const above = Math.min(height - below, up.most)
      const [lower, upper] = [down.push(below), up.push(above)]
      if (!card) return
      open.blocks.write(card.block, 'y', card.frame.y - upper)
      open.blocks.write(card.block, 'height', card.frame.height + upper + lower)
    },
  }
}

type Extent = Pick<Rectangle, 'y' | 'height'>

/** How far the things on a card may go if it grows as far as the page allows. */
function withinPage({ frame }: Thing, page: Block, things: readonly Thing[]): Extent {
  const margin = Math.max(0, Math.min(frame.y, page.values.height - frame.y - frame.height, page.values.height * 0.05))
  const top = Math.min(...things.map((thing) => thing.frame.y)) - frame.y
  const bottom = frame.y + frame.height - Math.max(...things.map((thing) => endOf(thing, 1)))
  return { y: margin + top, height: page.values.height - margin * 2 - top - bottom }
}

/** Words keep the margin that they have, or a small one. */
function edgeOf({ y, height }: Extent, things: readonly Thing[], way: Way): number {
  const end = way > 0 ? y + height : -y
  const last = Math.max(...things.filter(({ elastic }) => elastic === 0).map((thing) => endOf(thing, way)))
  return end - Math.max(0, Math.min(end - last, height * 0.04))
}

/** All that lies on one side of a text. */
class Side {
  readonly most: number
  /** From the nearest to the farthest. */
  private readonly things: readonly Thing[]
  private readonly reaches = new Map<Thing, number>()

  constructor(
    private readonly open: OpenScene,
    things: readonly Thing[],
    private readonly own: Thing,
    private readonly way: Way,
    private readonly edge: number,
  ) {
    this.things = things.toSorted((a, b) => startOf(a, way) - startOf(b, way))
    this.most = Math.max(0, this.reach(own))
  }

  /** Moves what is in the way, and upwards the text itself. Gives how far the last of all that has moved. */
  push(by: number): number {
    const { blocks } = this.open
    const before = Math.max(...this.things.map((thing) => endOf(thing, this.way)))
    let end = before
    const wanted = new Map([[this.own, by]])
    for (const thing of this.things) {
      const need = wanted.get(thing) ?? 0
      if (need <= 0) continue
      const shrunk = thing === this.own ? 0 : Math.min(need, thing.elastic)
      const { block } = thing
      if (shrunk > 0) blocks.write(block, 'height', block.values.height - shrunk)
      // Going up, a picture keeps the edge that is farther away.
      const moved = this.way > 0 ? need : shrunk - need
      if (thing !== this.own || this.way < 0) blocks.write(block, 'y', block.values.y + moved)
      end = Math.max(end, endOf(thing, this.way) + need - shrunk)
      for (const next of this.beyond(thing))
        wanted.set(next, Math.max(wanted.get(next) ?? 0, need - shrunk - this.gap(thing, next)))
    }
    return end - before
  }

  /** How far a thing can go. */
  private reach(thing: Thing): number {
    const known = this.reaches.get(thing)
    if (known !== undefined) return known
    const free = this.edge - endOf(thing, this.way)
    const reach = Math.min(
      thing.elastic > 0 ? Math.max(0, free) : free,
      ...this.beyond(thing).map((next) => this.gap(thing, next) + next.elastic + Math.max(0, this.reach(next))),
    )
    this.reaches.set(thing, reach)
    return reach
  }

  private gap(thing: Thing, next: Thing): number {
    return Math.max(0, startOf(next, this.way) - endOf(thing, this.way)) * ofGap
  }

  private beyond(thing: Thing): readonly Thing[] {
    return this.things.filter(
      (next) =>
        next !== thing && isOver(next.frame, thing.frame) && startOf(next, this.way) >= endOf(thing, this.way) - 1,
    )
  }
}

const isOver = (a: Rectangle, b: Rectangle) => a.x < b.x + b.width - 1 && b.x < a.x + a.width - 1

const isBehind = (ground: Rectangle, { x, y, width, height }: Rectangle) =>
  ground.x <= x + 1 &&
  ground.y <= y + 1 &&
  ground.x + ground.width >= x + width - 1 &&
  ground.y + ground.height >= y + height - 1

/** How far letters hang below their line, of their size. */
const descent = 0.22

/** What is on the page at the same time as a text, each where it is seen: letters from their capitals to what hangs below the last line. */
function thingsWith(open: OpenScene, page: Block, text: Block, set: SetText): readonly Thing[] {
  const geometry = measured(open)
  const endsAt = ({ values }: Block) => values.timeOffset + values['playback/duration']
  return contentsOf(open, page).flatMap((block): Thing[] => {
    const isTogether = block.values.timeOffset < endsAt(text) && text.values.timeOffset < endsAt(block)
    if (block.type.name === 'audio' || block.values.parent !== page.id || !isTogether) return []
    const frame = geometry.frame(block)
    if (block.type.name !== 'text') {
      const elastic = frame.height < page.values.height * 0.12 ? 0 : frame.height * ofPicture
      return [{ block, frame, elastic }]
    }
    const lineHeight = block.values['text/lineHeight']
    const size = block === text ? set.size : block.values['text/fontSize']
    const whole = block === text ? set.lines.length * size * lineHeight : frame.height
    if (block.values['backgroundColor/enabled'])
      return [{ block, frame: withGround(block, { ...frame, height: whole }), elastic: 0 }]
    const face = faceOf(block)
    const baseline = firstBaseline(face, size, lineHeight)
    const top = baseline - capHeight(face, size)
    const height = whole - top - (size * lineHeight - baseline) + size * descent
    return [{ block, frame: { ...frame, y: frame.y + top, height }, elastic: 0 }]
  })
}

function withGround({ values }: Block, { x, y, width, height }: Rectangle): Rectangle {
  const padding = (side: 'Top' | 'Right' | 'Bottom' | 'Left') => values[`backgroundColor/padding${side}`]
  return {
    x: x - padding('Left'),
    y: y - padding('Top'),
    width: width + padding('Left') + padding('Right'),
    height: height + padding('Top') + padding('Bottom'),
  }
}
