/*
 * Lists the effects of the asset source as a library to choose from, with the property rows of the
 * current effect inside it. It changes nothing itself: a click calls onChoose or onRemove, and the
 * caller edits the stack.
 */
import type { BlockId } from 'editor-kit/module'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { InspectorLibrary } from '../looks/InspectorLibrary'
import { LookPropertyRows } from '../looks/LookPropertyRows'
import { lookLabel } from '../looks/lookLabels'
import { useLookAssets, useThumbnails } from '../looks/useLookAssets'

interface EffectListProps {
  /**
   * Undefined for an empty place, which has no active item and no rows.
   */
  readonly effectId: BlockId | undefined
  readonly isDisabled: boolean
  readonly onChoose: (type: string) => void
  readonly onRemove: () => void
}

export const EffectList = followsDesign<EffectListProps>(function EffectList(props) {
  const { engine, effectId, isDisabled, onChoose, onRemove } = props
  const t = useTranslate()
  // Empty until the source has answered.
  const assets = useLookAssets(engine, 'zv.zelvan.effect') ?? []
  const thumbnailOf = useThumbnails(assets)
  const current = effectId === undefined ? undefined : engine.block.getType(effectId)
  // Assets that name no effect type are skipped.
  const items = assets.flatMap((asset) => {
    if (!asset.meta?.effectType) return []
    const type = String(asset.meta.effectType)
    return {
      id: type,
      'data-cy': `effect-${type}`,
      uri: thumbnailOf(asset),
      label: lookLabel(t, type),
      // A click on the active effect takes it away again.
      onClick: () => (type === current ? onRemove() : onChoose(type)),
    }
  })
  return (
    <InspectorLibrary items={items} activeId={current} isDisabled={isDisabled}>
      {effectId !== undefined && <LookPropertyRows look={effectId} isDisabled={isDisabled} />}
    </InspectorLibrary>
  )
})
