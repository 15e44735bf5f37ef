import type { FeatureRule } from 'editor-kit/ui/stores'
import type { RuledEditor } from './Setup'

export function selectedPages({ trelvo: { engine } }: RuledEditor): number {
  const { block } = engine
  return block.findAllSelected().filter((id) => block.getType(id) === '//zv.zelvan.ozm/page').length
}

/** The kit's own rule, as long as this one holds too. */
export const also =
  (holds: () => boolean): FeatureRule =>
  ({ defaultPredicate }) =>
    defaultPredicate() && holds()
