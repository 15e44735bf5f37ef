import { SafeZonesMenu, type SafeZonesProperties } from './SafeZonesMenu'
import './placement-controls.css'

interface Properties {
  readonly readOnly: boolean
  readonly safeZones?: SafeZonesProperties
  readonly placement?: PreviewToggleProperties
  /** The pixels that the open preview takes from the canvas. */
  readonly room: number
}

/** What the canvas offers for places: their zones, and the preview. */
export function PlacementControls({ readOnly, safeZones, placement, room }: Properties) {
  return (
    <div className="brisel-placement-controls" style={{ right: 12 + room }}>
      {safeZones && <SafeZonesMenu disabled={readOnly} {...safeZones} />}
      {placement && <PreviewToggle disabled={readOnly} {...placement} />}
    </div>
  )
}

interface PreviewToggleProperties {
  readonly open: boolean
  /** How many pages have a preview, where there are several. */
  readonly count?: number
  onToggle(): void
}

function PreviewToggle({ open, count, onToggle, disabled }: PreviewToggleProperties & { readonly disabled: boolean }) {
  const have = count === 1 ? 'page has' : 'pages have'
  const offer = count ? `Show preview: ${count} ${have} one` : 'Show preview'
  return (
    <button
      type="button"
      className="brisel-canvas-button"
      aria-label="Preview"
      aria-pressed={open}
      title={open ? 'Hide preview' : offer}
      disabled={disabled}
      onClick={onToggle}
    >
      <svg viewBox="0 0 16 16" aria-hidden="true">
        <rect x="4.5" y="1.75" width="7" height="12.5" rx="1.75" />
        <path d="M7 12h2" />
      </svg>
      <span>Preview</span>
      {!!count && <span className="brisel-count">{count}</span>}
    </button>
  )
}
