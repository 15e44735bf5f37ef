import type { Rectangle } from 'configurations/placements'
import type { Block } from 'platform/engine-module/scene-form'
import { capHeight, firstBaseline, textWidth } from '../typefaces'
import { linesOf, measured } from './measured'
import { contentsOf, isText, type OpenScene } from './OpenScene'
import { faceOf } from './texts'

/** The lines of a text and the size of its letters. */
export interface SetText {
  readonly size: number
  readonly lines: number
}

interface Thing {
  readonly block: Block
  /** Where it is seen: letters from their capitals to what hangs below the last line. */
  readonly top: number
  readonly end: number
  /** A picture can give so much of its height. */
  readonly gives: number
}

interface Side {
  /** How much room there is without a text in the way of anything. */
  readonly most: number
  readonly give: (height: number) => void
}

/** What a picture gives of its height. */
const ofPicture = 0.45
/** Between a text and the next one, or a picture, in sizes of its letters. */
const [air, airAtPicture] = [0.35, 1.1]
/** Between the last words and the page's edge, of its height. */
const margin = 0.035

/**
 * The room that a text could have on its page if all else made way: what stands below moves down, what stands above moves up
 * together with the text, and a picture on either side gives some of its height.
 */
export function roomFor(open: OpenScene, page: Block, text: Block, set: SetText): Side {
  const all = thingsWith(open, page, text, set)
  const own = all.find(({ block }) => block === text)
  if (!own) return { most: 0, give: () => {} }
  const isBehind = ({ block, top, end }: Thing) =>
    block !== text && top <= own.top + 1 && end >= own.end - 1 && isOver(block.values, text.values)
  // The smallest thing behind it is the card on which it stands, with whatever else is there.
  const [card] = all
    .filter((thing) => isBehind(thing) && thing.end - thing.top < page.values.height * 0.95)
    .sort((a, b) => a.end - a.top - (b.end - b.top))
  const things = all.filter((thing) => !isBehind(thing) && (!card || (thing.top >= card.top && thing.end <= card.end)))
  const sides = ([1, -1] as const).map((way) => sideOf(open, page, own, things, card, way))
  return {
    most: sides.reduce((sum, { most }) => sum + most, 0),
    give: (height) => {
      let rest = height
      for (const { most, give } of sides) {
        const share = Math.min(rest, most)
        if (share > 0) give(share)
        rest -= share
      }
    },
  }
}

function sideOf(
  { blocks }: OpenScene,
  page: Block,
  own: Thing,
  things: readonly Thing[],
  card: Thing | undefined,
  way: 1 | -1,
): Side {
  const startOf = ({ top, end }: Thing) => (way > 0 ? top : -end)
  const endOf = ({ top, end }: Thing) => (way > 0 ? end : -top)
  const beyond = things.filter((thing) => startOf(thing) >= endOf(own) - 1)
  const [picture] = beyond.filter(({ gives }) => gives > 0).sort((a, b) => startOf(a) - startOf(b))
  // What stands in one line with the text goes up with it.
  const beside =
    way > 0 ? [] : things.filter((thing) => thing.gives === 0 && !beyond.includes(thing) && thing.top < own.end)
  const moving = [...beside, ...beyond].filter((thing) => !picture || startOf(thing) < startOf(picture))
  const next = Math.min(
    ...beyond
      .filter(({ block }) => isOver(block.values, own.block.values))
      .map((thing) => startOf(thing) - textSize(own) * (thing.gives > 0 ? airAtPicture : air)),
  )
  const gap = way > 0 && next < Number.POSITIVE_INFINITY ? Math.max(0, next - endOf(own)) : 0
  const last = Math.max(...[own, ...moving].map(endOf))
  const edge = (way > 0 ? page.values.height : 0) - page.values.height * margin
  const free = edge - (card ? endOf(card) : last)
  return {
    most: gap + Math.max(0, picture ? picture.gives : free),
    give: (height) => {
      const by = height - gap
      if (by <= 0) return
      for (const { block } of moving) blocks.write(block, 'y', block.values.y + way * by)
      const resized = picture ? { thing: picture, by: -by } : card && { thing: card, by }
      if (!resized) return
      const { block } = resized.thing
      blocks.write(block, 'height', block.values.height + resized.by)
      if (way > 0 === resized.by < 0) blocks.write(block, 'y', block.values.y + way * by)
    },
  }
}

const textSize = ({ block }: Thing) => block.values['text/fontSize']

const isOver = (a: Rectangle, b: Rectangle) => a.x < b.x + b.width - 1 && b.x < a.x + a.width - 1

/** How far letters hang below their line, of their size. */
const descent = 0.22

/** Whether texts of a page run into each other, beyond what may hang below a line, or have words that are wider than their place. */
export const isCrowded = (open: OpenScene, page: Block): boolean =>
  contentsOf(open, page).some((text) => isText(text) && (isTooWide(text) || isInWay(open, page, text)))

export function isTooWide(text: Block): boolean {
  const { width, widthMode, 'text/fontSize': size } = text.values
  const face = faceOf(text)
  return widthMode !== 'Auto' && linesOf(text, face, width).some((line) => textWidth(line, face, size) > width)
}

function isInWay(open: OpenScene, page: Block, text: Block): boolean {
  const texts = thingsWith(open, page, text).filter(({ block }) => block.type === text.type)
  const own = texts.find(({ block }) => block === text)
  return texts.some((other) => {
    if (!own || other === own || !isOver(other.block.values, text.values)) return false
    const shared = Math.min(own.end, other.end) - Math.max(own.top, other.top)
    return shared > Math.min(textSize(own), textSize(other)) * descent
  })
}

/** What is on the page at the same time as a text, which may have been set otherwise. */
function thingsWith(open: OpenScene, page: Block, text: Block, set?: SetText): readonly Thing[] {
  const geometry = measured(open)
  const endsAt = ({ values }: Block) => values.timeOffset + values['playback/duration']
  return contentsOf(open, page).flatMap((block): Thing[] => {
    const { values, type } = block
    const isTogether = values.timeOffset < endsAt(text) && text.values.timeOffset < endsAt(block)
    if (type.name === 'audio' || values.parent !== page.id || !isTogether) return []
    const { y, height } = geometry.frame(block)
    if (!isText(block))
      return [{ block, top: y, end: y + height, gives: height < page.values.height * 0.12 ? 0 : height * ofPicture }]
    const lineHeight = values['text/lineHeight']
    const former = block === text ? set : undefined
    const size = former?.size ?? values['text/fontSize']
    const whole = former ? former.lines * size * lineHeight : height
    if (values['backgroundColor/enabled']) {
      const padding = values['backgroundColor/paddingTop']
      return [{ block, top: y - padding, end: y + whole + padding, gives: 0 }]
    }
    const face = faceOf(block)
    const baseline = firstBaseline(face, size, lineHeight)
    const end = y + whole - size * lineHeight + baseline + size * descent
    return [{ block, top: y + baseline - capHeight(face, size), end, gives: 0 }]
  })
}
