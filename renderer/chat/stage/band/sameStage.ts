/*
 * Decides for `memo` whether GenerationStage may skip a render: true keeps what is drawn. A prop
 * left out equals its default, so no `planning` is the same as false and no `allowLarge` the same
 * as true. A prop that is added to the band has to be compared here too, or its changes would not
 * be drawn.
 */
import type { Generation } from 'renderer/bridge'
import type { GenerationStageProps } from './GenerationStage'

/** Whether the band would look the same: the window renders on every push, and most of them don't concern it. */
export const sameStage = (before: GenerationStageProps, after: GenerationStageProps): boolean =>
  before.active === after.active &&
  !!before.planning === !!after.planning &&
  !!before.drafting === !!after.drafting &&
  (before.allowLarge ?? true) === (after.allowLarge ?? true) &&
  before.page?.width === after.page?.width &&
  before.page?.height === after.page?.height &&
  sameGeneration(before.stage, after.stage) &&
  sameContent(before.pages, after.pages) &&
  sameContent(before.lenses, after.lenses)

/**
 * By content, for lists built anew; a missing one equals an empty one.
 */
const sameContent = (before: unknown, after: unknown): boolean =>
  before === after || JSON.stringify(before ?? []) === JSON.stringify(after ?? [])

function sameGeneration(before: Generation | null | undefined, after: Generation | null | undefined): boolean {
  if (!before || !after) return !before && !after
  return (
    before === after ||
    (before.phase === after.phase &&
      before.startedAt === after.startedAt &&
      before.settledAt === after.settledAt &&
      before.waitedAt === after.waitedAt &&
      !!before.waiting === !!after.waiting &&
      before.items.length === after.items.length &&
      before.items.every((item, index) => {
        const other = after.items[index]
        return (
          item.key === other?.key &&
          item.ratio === other.ratio &&
          item.url === other.url &&
          !item.failed === !other.failed
        )
      }))
  )
}
