import { itemAt } from 'basics/lists'
import { type PageSize, setupFacts } from 'configurations'
import type { Rectangle } from 'configurations/placements'
import { type Block, isClip, type PageLayout } from '../PageLayout'
import type { DesignPlan, PlanPage } from '../plan/DesignPlan'
import { appIcon } from '../plan/format/briefRules'
import { groundOf } from '../textBlock'
import { textWidth } from '../typefaces'
import { pictureIn, shapeIn } from './blocks'
import { logoOn } from './logoOn'
import { roomForWords } from './roomForWords'

/** Puts the style's logo where the page has room for it, in the version for its ground. */
export function withLogo(page: PageLayout, plan: DesignPlan, index: number): PageLayout {
  const { logo, pages, setup } = plan
  const first = itemAt(pages, 0)
  if (!logo || !bearsLogo(setup, index) || first.purpose === appIcon) return page
  const version = logoOn(logo, page.ground)
  const { file, ratio } = version
  const planned: PlanPage = pages.find(({ name }) => name === page.name) ?? first
  const unit = Math.sqrt(page.width * page.height) / 100
  const room = roomForWords({ ...planned, width: page.width, height: page.height }, unit * 6.5)
  // Where nothing is free it stands closer to the words, then on a picture, with a label around it.
  const ways = [
    { isInWay: (block: Block) => !isClip(block), air: 3.6, label: 0 },
    { isInWay: (block: Block) => !isClip(block), air: 1.8, label: 0 },
    { isInWay: ({ kind }: Block) => kind !== 'picture', air: 1.8, label: labelAir },
  ]
  for (const { isInWay, air, label } of ways)
    for (const share of [1, 0.8, 0.6]) {
      const height = unit * heightOf(ratio) * (version === logo.plain ? 1.3 : 1) * share
      const place = freePlace(
        page.blocks,
        isInWay,
        room,
        { width: height * ratio, height },
        unit * air + height * label,
      )
      if (!place) continue
      const shown = { ...pictureIn(place, 0, 'box', 'Logo'), file, isWhole: true }
      return { ...page, blocks: [...page.blocks, ...labelOver(page, place), shown] }
    }
  return page
}

/** Wide logos are low and tall ones high, so that all are as large to the eye. */
const heightOf = (ratio: number) =>
  ratio < 1 ? Math.min(15, 8 / Math.sqrt(ratio)) : Math.min(ratio < 1.5 ? 8 : 5.4, 30 / ratio)

/** Around a logo on a picture, by its height. */
const labelAir = 0.4

/** Nobody knows what a picture shows behind it. */
function labelOver({ blocks, ground }: PageLayout, place: Rectangle): readonly Block[] {
  const { x, y, width, height } = place
  const air = height * labelAir
  const frame = { x: x - air, y: y - air, width: width + air * 2, height: height + air * 2 }
  const isOnPicture = blocks.some((block) => block.kind === 'picture' && !isApart(place, block, 0))
  return isOnPicture ? [shapeIn(frame, 'Logo ground', ground)] : []
}

/** The first page says whose design it is; slides and formats each go their own way. */
const bearsLogo = (setup: DesignPlan['setup'], index: number) =>
  setup === 'multi-resolution' ||
  setup === 'slide-deck' ||
  (index === 0 && setup !== 'store-listing' && setupFacts[setup].kind !== 'photo')

/** A corner of the room for words, or one beside or above a picture, that nothing else needs. */
function freePlace(
  blocks: readonly Block[],
  isInWay: (block: Block) => boolean,
  room: Rectangle,
  size: PageSize,
  air: number,
): Rectangle | undefined {
  const taken = blocks.filter(isInWay).flatMap(boxesOf)
  const [right, bottom] = [room.x + room.width - size.width, room.y + room.height - size.height]
  const beside = blocks.flatMap(({ kind, x }) =>
    kind === 'picture' && x - air * 2 - size.width > room.x ? x - air * 2 - size.width : [],
  )
  const above = blocks.flatMap(({ kind, y }) => (kind === 'picture' ? Math.max(room.y, y - air - size.height) : []))
  return [right, ...beside, room.x]
    .flatMap((x) => [room.y, bottom, ...above].map((y) => ({ x, y, ...size })))
    .find((place) => taken.every((box) => isApart(place, box, air)))
}

const isApart = (a: Rectangle, b: Rectangle, air: number) =>
  a.x + a.width + air <= b.x || b.x + b.width + air <= a.x || a.y + a.height + air <= b.y || b.y + b.height + air <= a.y

/** Lines are as wide as their letters, not as their frames. */
function boxesOf(block: Block): readonly Rectangle[] {
  if (block.kind !== 'text') return [block]
  if (block.ground) return [groundOf(block)]
  const { lines, face, size, align, x, width } = block
  const widest = Math.max(...lines.map((line) => textWidth(line, face, size)))
  const start = align === 'left' ? x : align === 'right' ? x + width - widest : x + (width - widest) / 2
  return [{ x: start, y: block.y, width: widest, height: block.height }]
}
