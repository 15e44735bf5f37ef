/*
 * Lists the sources of a style as small tiles and marks those being read, both by class and with
 * aria-current. With no sources it renders nothing, so no empty labelled list is left behind.
 */
import { FileIcon } from '@phosphor-icons/react/dist/csr/File'
import { FolderIcon } from '@phosphor-icons/react/dist/csr/Folder'
import type { StyleSource } from 'renderer/bridge'
import './sources.css'

/** What the agent draws the style from, with the one that it is reading. */
export function StyleSources({ sources }: { readonly sources: readonly StyleSource[] }) {
  if (!sources.length) return null
  return (
    <ul className="style-sources" aria-label="Sources">
      {sources.map((source) => (
        <li
          key={source.id}
          className={`style-source${source.reading ? ' is-reading' : ''}`}
          aria-current={source.reading ? true : undefined}
          title={source.label}
        >
          <span className="style-source-thumb">{thumbOf(source)}</span>
          <span className="style-source-label">{source.label}</span>
        </li>
      ))}
    </ul>
  )
}

/**
 * Reading is tested first, so the spinner replaces the thumb of any kind. A site labelled
 * "Example" shows "e", a folder its icon, and the remaining kinds a file icon.
 */
function thumbOf({ reading, kind, label }: StyleSource) {
  if (reading) return <span className="style-source-spinner" role="status" aria-label="Reading" />
  if (kind === 'site') return <span className="style-source-letter">{label.charAt(0).toLowerCase()}</span>
  return kind === 'folder' ? <FolderIcon size={14} aria-hidden="true" /> : <FileIcon size={14} aria-hidden="true" />
}
