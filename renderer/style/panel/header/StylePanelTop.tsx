import type { Ref } from 'react'
import { isExtracting } from '../phase'
import { AttachedFolders } from './AttachedFolders'
import { StylePanelHeader, type StylePanelHeaderProps } from './StylePanelHeader'
import { StyleSources } from './StyleSources'

interface StylePanelTopProps extends StylePanelHeaderProps {
  readonly element: Ref<HTMLDivElement>
  readonly designId?: string
  readonly folders?: readonly string[]
  /** Edits wait for a host that is away. */
  readonly held: boolean
}

/** The panel's head, with what the style is read from, over the sheet that runs on under it. */
export function StylePanelTop({ element, designId, folders = [], held, ...header }: StylePanelTopProps) {
  const { progress, onError } = header
  return (
    <div className="style-panel-top" ref={element}>
      <StylePanelHeader {...header} />
      {designId !== undefined && <AttachedFolders designId={designId} folders={folders} onError={onError} />}
      {isExtracting(progress) && <StyleSources sources={progress.sources ?? []} />}
      {held && (
        <p className="notice is-error" role="status">
          What you typed can’t be stored at the moment. It stays here, and is stored as soon as that is possible.
        </p>
      )}
    </div>
  )
}
