/*
 * Shows the first assets of a place as a row, under a heading with buttons that lead into the
 * place. The answers of all its sources arrive as one merged list with a common total, and each
 * asset in it becomes a ListedAsset. Presses on cards go through useAssetSelection, which is given
 * the caller's onSelect and also tells which assets are still being added. While there is nothing
 * to list, a skeleton takes the place of the cards, and the heading stays.
 */
import { classNames } from 'basics/react'
import type { ResultAsset } from 'editor-kit/module'
import { Button, Card, Tooltip } from 'editor-kit/ui/design-system'
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'
import { EditorHeading } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type SelectAsset, useAssetSelection } from '../cards/useAssetSelection'
import { useCardSettings } from '../cards/useCardSettings'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { LocalSourceSectionHeaderUpload, type UploadFiles } from '../uploads/LocalSourceUpload'
import { useCanAddToSource } from '../uploads/useCanAddToSource'
import styles from './AssetLibrarySection.module.css'
import { AssetLibrarySectionSkeleton } from './AssetLibraryStates'
import { ListedAsset } from './ListedAsset'
import { PagedStrip } from './PagedStrip'
import { previewCount, useSectionAssets } from './sourceQueries'
import { useSelectionColorKey } from './useSelectionColorKey'

export interface SectionActions {
  readonly onSelect?: SelectAsset
  /**
   * Handed to the cards as their onClickWhenActive, apart from onSelect, which goes through the
   * selection hook first.
   */
  readonly onSelectWhenActive?: (asset: ResultAsset) => void
  readonly onUpload?: UploadFiles
  readonly assetsDraggable?: boolean
}

interface AssetLibrarySectionProps extends SectionActions {
  readonly label: string
  readonly query: string
  readonly entry: LibraryEntry
  readonly sources: readonly [AssetSourceHandle, ...AssetSourceHandle[]]
  readonly group?: string
  readonly isDisabled?: boolean
  readonly onEnter: () => void
  readonly 'data-cy': string
}

const sceneColors = 'zv.zelvan.scene.colors'

/** The first assets of a place in a row, with the way into it. */
export const AssetLibrarySection = observer(function AssetLibrarySection({
  label,
  query,
  entry,
  sources,
  group,
  isDisabled = false,
  onEnter,
  'data-cy': dataCy,
  onUpload,
  onSelect,
  onSelectWhenActive,
  assetsDraggable,
}: AssetLibrarySectionProps) {
  const t = useTranslate()
  const sourceIds = sources.map(({ id }) => id)
  // Only a section with the scene's colours follows the selection. For the others the key stays
  // undefined, so selecting something else doesn't make them ask again.
  const selectedColors = useSelectionColorKey(sourceIds.includes(sceneColors))
  const { assets, total, isLoading, isError } = useSectionAssets(sources, { entry, group, query }, selectedColors)
  const { isAdding, handleSelect } = useAssetSelection({ onSelect })
  const canAdd = useCanAddToSource(entry, sourceIds)
  const settings = useCardSettings(assetsDraggable)

  // One failing or loading source is enough to replace the whole row, even if the others have
  // answered, because both flags are true as soon as they are true for one source.
  const isPlaceholder = isError || isLoading || assets.length === 0
  // Each card learns whether any card in the row is active, not only whether it is itself.
  const isChoice = assets.some(({ active }) => active)
  // The entry's preview length is the lower bound, and the number of assets can raise it to 3 at
  // most. With a preview length of 2, five assets give 3 columns and one asset gives 2; a preview
  // length of 8 stays 8.
  const columns = Math.max(entry.previewLength, Math.min(3, assets.length))
  const enterLabel = t('component.library.enterSection')
  // The total is added only from 1 to 999: 42 gives the word with (42), while 0 and 1000 give the
  // word alone.
  const more = t('common.more')
  // There are two ways in: the button in the header is there in every state, the arrow at the end
  // of the row only if the total exceeds what the row holds. With a limit of 10, a total of 11
  // shows the arrow and 10 doesn't.
  return (
    <section className={styles.block} data-cy={dataCy}>
      <div className={styles.header}>
        <EditorHeading level={2}>{label}</EditorHeading>
        {canAdd && <LocalSourceSectionHeaderUpload sourceId={sources[0].id} group={group} onUpload={onUpload} />}
        <Tooltip label={enterLabel}>
          <Button
            variant="plain"
            name={`${dataCy}--enter`}
            isDisabled={isDisabled}
            className={styles.more}
            onClick={onEnter}
          >
            {total > 0 && total <= 999 ? `${more} (${total})` : more}
          </Button>
        </Tooltip>
      </div>
      <PagedStrip columns={columns} className={classNames(isPlaceholder && styles.placeholder)}>
        {isPlaceholder ? (
          <AssetLibrarySectionSkeleton
            min={entry.previewLength}
            isLoading={isLoading}
            isError={isError}
            isEmpty={assets.length === 0}
          />
        ) : (
          assets.map((asset) => {
            // In a mixed row the asset itself knows its source best; the first source is the
            // fallback. The source is part of the key below, since ids from different sources may
            // coincide.
            const sourceId = asset.context?.sourceId ?? sources[0].id
            return (
              <ListedAsset
                key={`${sourceId} ${asset.id}`}
                isPreview
                height={Card.Height.Default}
                entry={entry}
                asset={asset}
                sourceId={sourceId}
                isDisabled={isDisabled}
                isAdding={isAdding(asset.id)}
                {...settings}
                onSelect={handleSelect}
                onClickWhenActive={onSelectWhenActive}
                isChoice={isChoice}
              />
            )
          })
        )}
        {!isPlaceholder && total > previewCount && (
          <Tooltip label={enterLabel}>
            <Button
              name="scrollable_section-action-more"
              icon="@zelvan/ArrowRight"
              aria-label={enterLabel}
              isDisabled={isDisabled}
              className={styles.enter}
              onClick={onEnter}
            />
          </Tooltip>
        )}
      </PagedStrip>
    </section>
  )
})
