import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorOf, pictureOf } from '../../design/scene/fills'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { faceOf, plain } from '../../design/scene/texts'
import { notesField, soundNames } from '../../design/scene/writeScene'
import { toneNames } from './tones'

/** What a person sees and hears of a design, for comparing it before and after. */
export interface Seen {
  /** The names of its pages, in their order. */
  readonly pages: readonly string[]
  readonly things: readonly Thing[]
  readonly seconds: number
  readonly sounds: readonly string[]
  readonly notes: number
  /** How light, strong or warm its pictures are, as one text for comparing. */
  readonly tones: string
}

/** A text, a picture or a shape on a page, or the ground of the page itself. */
export interface Thing {
  readonly page: string
  readonly name: string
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
}

/** Things are the same ones before and after while they keep their place. */
export const placeOf = ({ page, name }: Pick<Thing, 'page' | 'name'>): string => `${page}/${name}`

export function seenIn(open: OpenScene, clips: DesignPlan['clips']): Seen {
  const { blocks } = open
  const pages = pagesIn(open)
  const contents = pages.flatMap((page) => [page, ...contentsOf(open, page)])
  const names: readonly string[] = Object.values(soundNames)
  const thingOf = (page: Block, block: Block): Thing => {
    const { name, x, width } = block.values
    const isText = block.type.name === 'text'
    return {
      page: page.values.name,
      name,
      isGround: block === page,
      x,
      size: isText ? block.values['text/fontSize'] : width,
      color: colorOf(blocks, block),
      ...(isText
        ? {
            text: plain(block.values['text/text']),
            ...faceOf(block),
            isItalic: block.values.textFont?.style === 'italic',
          }
        : { picture: pictureOf(open, block, clips) }),
    }
  }
  const effects = contents.flatMap(({ values }) => (values.effects ?? []).flatMap((id) => blocks.get(id) ?? []))
  const adjustments = effects.filter(({ type }) => type.name === 'effect/adjustments')
  return {
    pages: pages.map(({ values }) => values.name),
    things: pages.flatMap((page) => [page, ...contentsOf(open, page)].map((block) => thingOf(page, block))),
    seconds: Math.round(pages[0]?.values['playback/duration'] ?? 0),
    sounds: contents.flatMap(({ values }) => (names.includes(values.name) ? [values.name] : [])),
    notes: pages.filter(({ values }) => values.metadata[notesField]).length,
    tones: JSON.stringify(
      adjustments.map(({ values }) => toneNames.map((tone) => values[`effect/adjustments/${tone}`])),
    ),
  }
}
