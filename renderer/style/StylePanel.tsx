import type { StyleProgress, StyleSummary } from 'renderer/bridge'
import { useInkColor } from 'renderer/interface'
import { brandFileUrl, inkLogoUrl, styleStatusLabel } from 'renderer/rules'
import './style-panel.css'

export interface StylePanelProps {
  readonly summary: StyleSummary
  readonly progress: StyleProgress
  /** How many designs use the style. */
  readonly usage: string | null
  readonly onError: (message: string) => void
  readonly onDeleted: () => void
  readonly designId?: string
  readonly folders?: readonly string[]
  /** The person's answers are waited for. */
  readonly waiting?: boolean
}

/** One style beside its conversation: its name, its logo and its colours. */
export function StylePanel({ summary, progress, usage }: StylePanelProps) {
  const { id, name, logo, swatches } = summary
  const [panel, ink] = useInkColor<HTMLDivElement>(!!logo?.ink)
  const reading = progress.extracting && !progress.finished
  return (
    <div className="style-panel" ref={panel}>
      {logo && (
        <img
          className="style-panel-logo"
          src={logo.ink ? inkLogoUrl(brandFileUrl(id, logo.file), ink) : brandFileUrl(id, logo.file)}
          alt=""
        />
      )}
      <h2>{name}</h2>
      <p className="muted">
        {reading ? `${progress.activity || 'Reading your sources'}…` : (usage ?? styleStatusLabel(summary))}
      </p>
      {!!swatches?.length && (
        <ul className="style-panel-colours" aria-label="Colours">
          {swatches.map((colour) => (
            <li key={colour} style={{ background: colour }} title={colour}>
              <span className="visually-hidden">{colour}</span>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
