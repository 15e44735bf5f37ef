import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorOf, pictureOf } from '../../design/scene/fills'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { faceOf, plain } from '../../design/scene/texts'

/** What a person sees and hears of a design, for comparing it before and after. */
export interface Seen {
  /** The names of its pages, in their order. */
  readonly pages: readonly string[]
  readonly things: readonly Thing[]
  readonly seconds: number
}

/** A text, a picture, a shape or a sound on a page, or the ground of the page itself. */
export interface Thing {
  readonly page: string
  readonly name: string
  /** Copies that the person has made keep the name: so many of them lie below. */
  readonly copy: number
  readonly isGround: boolean
  /** What it says; nothing if it is no text. */
  readonly text?: string
  readonly family?: string
  readonly weight?: number
  readonly isItalic?: boolean
  readonly x: number
  readonly size: number
  readonly color?: string
  readonly picture?: string
  /** How light, strong or warm it is, as a text for comparing. */
  readonly tones: string
}

/** Things are the same ones before and after while they keep their place. */
export const placeOf = ({ page, name, copy }: Thing): string => `${page}/${name}/${copy}`

export function seenIn(open: OpenScene, clips: DesignPlan['clips']): Seen {
  const { blocks } = open
  const pages = pagesIn(open)
  const thingOf = (page: Block, block: Block, copy: number): Thing => {
    const { name, x, width, textFont } = block.values
    const tones = JSON.stringify(block.values.effects?.map((id) => blocks.get(id)?.values))
    const [isGround, color] = [block === page, colorOf(blocks, block)]
    const thing = { page: page.values.name, name, copy, isGround, x, color, tones }
    if (block.type.name !== 'text') return { ...thing, size: width, picture: pictureOf(open, block, clips) }
    const { 'text/text': text, 'text/fontSize': size } = block.values
    return { ...thing, size, text: plain(text), ...faceOf(block), isItalic: textFont?.style === 'italic' }
  }
  const thingsOn = (page: Block) =>
    [page, ...contentsOf(open, page)].map((block, index, all) => {
      const copy = all.slice(0, index).filter(({ values }) => values.name === block.values.name).length
      return thingOf(page, block, copy)
    })
  return {
    pages: pages.map(({ values }) => values.name),
    things: pages.flatMap(thingsOn),
    seconds: Math.round(pages[0]?.values['playback/duration'] ?? 0),
  }
}
