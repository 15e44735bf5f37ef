import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorOf, pictureOf } from '../../design/scene/fills'
import { contentsOf, isText, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { faceOf, wordsOf } from '../../design/scene/texts'

/** What a person sees and hears of a design, for comparing it before and after. */
export type Seen = ReturnType<typeof seenIn>
export type Thing = Seen['things'][number]

/** Things are the same ones before and after while they keep their place. */
export const placeOf = ({ page, name, copy }: Pick<Thing, 'page' | 'name' | 'copy'>): string =>
  `${page}/${name}/${copy}`

export function seenIn(open: OpenScene, clips: DesignPlan['clips']) {
  const pages = pagesIn(open)
  const things = pages.flatMap((page) =>
    [page, ...contentsOf(open, page)].map((block, index, all) => ({
      ...lookOf(open, block, clips),
      page: page.values.name,
      isGround: block === page,
      /** Copies that the person has made keep the name: so many of them lie below. */
      copy: all.slice(0, index).filter(({ values }) => values.name === block.values.name).length,
    })),
  )
  const seconds = Math.round(pages[0]?.values['playback/duration'] ?? 0)
  return { pages: pages.map(({ values }) => values.name), things, seconds }
}

/** A text, a picture, a shape or a sound on a page, or the page itself. */
function lookOf(open: OpenScene, block: Block, clips: DesignPlan['clips']) {
  const { name, x, width, effects, textFont } = block.values
  return {
    name,
    x,
    size: isText(block) ? block.values['text/fontSize'] : width,
    color: colorOf(open.blocks, block),
    text: isText(block) ? wordsOf(block) : undefined,
    /** How long a film shows it. */
    time: isText(block) ? block.values['playback/duration'] : 0,
    face: isText(block) ? faceOf(block) : undefined,
    isItalic: textFont?.style === 'italic',
    picture: isText(block) ? undefined : pictureOf(open, block, clips),
    /** How light, strong or warm it is, as a text for comparing. */
    tones: JSON.stringify(effects?.map((id) => open.blocks.get(id)?.values)),
  }
}
