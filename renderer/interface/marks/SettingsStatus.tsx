import type { ReactNode } from 'react'
import './marks.css'

/** A state in words; the dot only underlines them. */
export function SettingsStatus({ ok, children }: { readonly ok: boolean; readonly children: ReactNode }) {
  return (
    <span className="settings-status">
      <span className={`settings-dot${ok ? ' is-ok' : ''}`} aria-hidden="true" />
      {children}
    </span>
  )
}
