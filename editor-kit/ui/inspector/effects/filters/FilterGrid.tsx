/*
 * Turns filter assets into cards for the library list and puts an intensity slider under the
 * chosen one. It keeps no state: the caller says which asset is current and what choosing and
 * removing do.
 */
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { InspectorLibrary } from '../looks/InspectorLibrary'
import { PropertySliderRow } from '../looks/PropertySliderRow'
import { useThumbnails } from '../looks/useLookAssets'
import { filterLabel, isDuotoneFilter } from './filterAssets'

interface FilterGridProps {
  readonly assets: readonly ResultAsset[]
  readonly current: ResultAsset | undefined
  readonly effectId: BlockId | undefined
  readonly isDisabled: boolean
  readonly onChoose: (asset: ResultAsset) => void
  readonly onRemove: () => void
}

/**
 * The source is part of the id, so that equal asset ids from two sources don't clash as keys of
 * the list.
 */
const cardId = ({ context, id }: ResultAsset) => `${context?.sourceId}.${id}`

export const FilterGrid = followsDesign<FilterGridProps>(function FilterGrid(props) {
  const { engine, assets, current, effectId, isDisabled, onChoose, onRemove } = props
  const t = useTranslate()
  const thumbnailOf = useThumbnails(assets)
  const items = assets.map((asset) => ({
    id: cardId(asset),
    'data-cy': `filter-${asset.id}`,
    uri: thumbnailOf(asset),
    label: filterLabel(t, asset),
    // A click on the current filter takes it away, so each card works as a switch.
    onClick: () => (asset.id === current?.id ? onRemove() : onChoose(asset)),
  }))
  // The two kinds of filter keep their intensity under different property paths. Without an effect
  // the path falls to `lut_filter`, which does no harm, as the slider isn't drawn then.
  const path =
    effectId !== undefined && isDuotoneFilter(engine.block.getType(effectId)) ? 'duotone_filter' : 'lut_filter'
  return (
    <InspectorLibrary items={items} activeId={current && cardId(current)} isDisabled={isDisabled}>
      {effectId !== undefined && (
        <PropertySliderRow
          block={effectId}
          property={`effect/${path}/intensity`}
          label={t('property.duoToneFilterIntensity')}
          isDisabled={isDisabled}
        />
      )}
    </InspectorLibrary>
  )
})
