import type { ResultAsset } from 'editor-kit/module'
import { Icon } from 'editor-kit/ui/design-system'
import { type ReactNode, useState } from 'react'
import { AssetContextPopover } from '../details/AssetContextPopover'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import styles from './AssetResultContainer.module.css'

interface AssetResultContainerProps {
  /** The asset is on its way into the design. */
  readonly isLoading: boolean
  readonly entry: LibraryEntry
  readonly asset: ResultAsset
  readonly sourceId: string
  readonly children: ReactNode
}

/** A card with the button for more about its asset, which most cards of a long list never need. */
export function AssetResultContainer({ isLoading, entry, asset, sourceId, children }: AssetResultContainerProps) {
  const [isVisited, setVisited] = useState(false)
  const visit = () => setVisited(true)
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only notices who is there.
    <div className={styles.block} onPointerEnter={visit} onFocus={visit}>
      {children}
      <AssetLoadingSpinner isLoading={isLoading} />
      {isVisited && <AssetContextPopover className={styles.options} asset={asset} entry={entry} sourceId={sourceId} />}
    </div>
  )
}

export const AssetLoadingSpinner = ({ isLoading }: { readonly isLoading: boolean }) =>
  isLoading && (
    <span className={styles.spinner}>
      <Icon icon="@zelvan/LoadingSpinner" className={styles.ring} />
    </span>
  )
