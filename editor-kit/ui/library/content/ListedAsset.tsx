/*
 * Renders one asset as a card inside its result container, with a player on top if it is audio.
 * The work is split in two because an error boundary catches only what components below it throw:
 * ListedAsset holds the boundary, and AssetWithCard reads the asset's data inside it. A press
 * either selects at once or hands the selection over to be confirmed first.
 */
import type { ResultAsset } from 'editor-kit/module'
import { confirmAssetAction, shouldPromptBeforeApply } from 'editor-kit/ui/controller'
import { Card, ErrorBoundary } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { memo } from 'react'
import { AssetLibraryCard, type AssetLibraryCardProps } from '../cards/AssetLibraryCard'
import { AssetResultContainer } from '../cards/AssetResultContainer'
import { useAudioTurn } from '../media/AssetAudioPlaybackContext'
import { AssetMediaPlayer } from '../media/AssetMediaPlayer'

interface ListedAssetProps extends Omit<AssetLibraryCardProps, 'onClick' | 'onSelect' | 'children' | 'ref'> {
  readonly sourceId: string
  /** The asset is on its way into the design. */
  readonly isAdding: boolean
  /**
   * Called while rendering, once for the asset; only the function it returns is run by a press.
   */
  readonly onSelect: (asset: ResultAsset) => () => unknown
}

/**
 * Looks for the word anywhere in the type, so 'audio/mpeg' matches. An asset without meta or type
 * isn't audio.
 */
const isAudio = ({ meta }: ResultAsset) => meta?.mimeType?.includes('audio') ?? false

/** An asset as sections and grids show it. Sources describe theirs as they like: one that can't be shown is missing alone. */
export const ListedAsset = memo(function ListedAsset(props: ListedAssetProps) {
  const { log } = useEngineFacade()
  const { asset, sourceId } = props
  return (
    <ErrorBoundary
      onError={(error) => log(`The asset '${asset.id}' of '${sourceId}' can't be shown: ${error}`, 'Error')}
    >
      <AssetWithCard {...props} />
    </ErrorBoundary>
  )
})

/**
 * In the card below, the height stands before the spread and is only a default, which a section
 * replaces with its own. What follows the spread can't be overridden. An empty label counts as
 * missing, so the name falls through to the entry's cardLabel and then to the file name.
 */
function AssetWithCard({ sourceId, isAdding, onSelect, ...card }: ListedAssetProps) {
  const { entry, asset } = card
  const facade = useEngineFacade()
  const takeTurn = useAudioTurn()
  const select = onSelect(asset)
  return (
    <AssetResultContainer isLoading={isAdding} entry={entry} asset={asset} sourceId={sourceId}>
      <AssetLibraryCard
        height={Card.Height.Auto}
        {...card}
        data-cy={`assetLibraryCard-${asset.id}`}
        aria-label={asset.label || entry.cardLabel?.(asset) || String(asset.meta?.filename ?? '')}
        aria-busy={isAdding}
        aria-disabled={isAdding || undefined}
        onClick={() => {
          if (shouldPromptBeforeApply(entry, sourceId)) confirmAssetAction(facade, asset, select)
          else select()
        }}
      >
        {isAudio(asset) && <AssetMediaPlayer asset={asset} onClick={takeTurn} />}
      </AssetLibraryCard>
    </AssetResultContainer>
  )
}
