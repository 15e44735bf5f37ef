import type { ReactNode } from 'react'
import { ControlIcon } from './ControlIcon'

export interface PlacementToggle {
  readonly open: boolean
  /** How many pages have a preview, where there are several. */
  readonly count?: number
  onToggle(): void
  /** The preview, while it is open. */
  readonly panel?: ReactNode
  /** The pixels that the open preview takes from the canvas. */
  readonly room: number
}

export function PreviewToggle({ open, count, onToggle, disabled }: PlacementToggle & { readonly disabled: boolean }) {
  const have = count === 1 ? 'page has' : 'pages have'
  const offer = count ? `Show preview: ${count} ${have} one` : 'Show preview'
  return (
    <button
      type="button"
      aria-label="Preview"
      aria-pressed={open}
      title={open ? 'Hide preview' : offer}
      disabled={disabled}
      onClick={onToggle}
    >
      <ControlIcon name="preview" />
      <span className="control-text is-right">Preview</span>
      {!!count && <span className="control-count">{count}</span>}
    </button>
  )
}
