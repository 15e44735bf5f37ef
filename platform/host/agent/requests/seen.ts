import type { Block } from 'platform/engine-module/scene-form'
import { composePages } from '../../design/composePages'
import type { PageLayout, TextBlock } from '../../design/PageLayout'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorOf } from '../../design/scene/fills'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { readPage } from '../../design/scene/readPage'
import { faceOf } from '../../design/scene/texts'
import { notesField, soundNames } from '../../design/scene/writeScene'

/** What a person sees and hears of a design, for comparing it before and after. */
export interface Seen {
  readonly pages: readonly PageLayout[]
  readonly seconds: number
  readonly sounds: readonly string[]
  readonly notes: number
  /** How the pictures' tones are set, summed up. */
  readonly tones: Readonly<Record<string, number>>
}

export function seenIn(open: OpenScene, clips: DesignPlan['clips']): Seen {
  const pages = pagesIn(open)
  const contents = pages.flatMap((page) => [page, ...contentsOf(open, page)])
  const names: readonly string[] = Object.values(soundNames)
  return {
    pages: pages.map((page) => {
      const layout = readPage(open, page, clips)
      // A film says more than at its beginning.
      const later = contentsOf(open, page).filter(({ type, values }) => type.name === 'text' && values.timeOffset > 0)
      return { ...layout, blocks: [...layout.blocks, ...later.map((block) => laterText(open, block))] }
    }),
    seconds: Math.round(pages[0]?.values['playback/duration'] ?? 0),
    sounds: contents.flatMap(({ values }) => (names.includes(values.name) ? [values.name] : [])),
    notes: pages.filter(({ values }) => values.metadata[notesField]).length,
    tones: tonesOf(open, contents),
  }
}

function laterText({ blocks }: OpenScene, block: Block): TextBlock {
  const { name, x, y, width, height, 'text/text': text, 'text/fontSize': size } = block.values
  const color = colorOf(blocks, block) ?? ''
  const lines = text.split('\n')
  return {
    kind: 'text',
    name,
    x,
    y,
    width,
    height,
    text,
    lines,
    face: faceOf(block),
    size,
    lineHeight: 1,
    align: 'left',
    color,
  }
}

/** Before there is a scene, it is what the plan will make. */
export const seenInPlan = (plan: DesignPlan): Seen => ({
  pages: composePages(plan).map((page) => ({
    ...page,
    blocks: page.blocks.map((block) =>
      block.kind === 'picture'
        ? { ...block, file: block.file ?? plan.pictures[block.picture % Math.max(1, plan.pictures.length)] }
        : block,
    ),
  })),
  seconds: plan.seconds ?? 0,
  sounds: (plan.sounds ?? []).map((sound) => soundNames[sound]),
  notes: plan.hasNotes ? plan.pages.length : 0,
  tones: {},
})

function tonesOf({ blocks }: OpenScene, contents: readonly Block[]): Seen['tones'] {
  const tones: Record<string, number> = {}
  for (const block of contents)
    for (const id of block.values.effects ?? []) {
      const effect = blocks.get(id)
      if (effect?.type.name !== 'effect/adjustments') continue
      for (const tone of ['exposure', 'saturation', 'contrast', 'temperature', 'sharpness'] as const)
        tones[tone] = (tones[tone] ?? 0) + effect.values[`effect/adjustments/${tone}`]
    }
  return tones
}
