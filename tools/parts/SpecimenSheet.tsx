/*
 * Lays out one column of the parts page: a section for each specimen and in it a figure for each
 * state, captioned with the state's key. A state given as a function is mounted through
 * `createElement`, so its hooks belong to it and not to the sheet; anything else is placed as a
 * ready node. The part names double as React keys, so they must be unique within a sheet.
 */
import { type CSSProperties, createElement, type ReactNode } from 'react'
import type { Specimens } from './Specimens'

/** One theme's column: the parts under their names, each state with its own. */
export function SpecimenSheet({ specimens, title }: { specimens: readonly Specimens[]; title: string }) {
  return (
    <div style={sheet}>
      <p style={{ ...caption, marginTop: 0 }}>{title}</p>
      {specimens.map(({ part, states, wide }) => (
        <section key={part} aria-label={part} data-part={part}>
          <h2 style={heading}>{part}</h2>
          <div style={wide ? { ...row, flexDirection: 'column', alignItems: 'stretch' } : row}>
            {Object.entries(states).map(([name, state]) => (
              <figure key={name} style={{ margin: 0, minWidth: 0 }} data-state={name}>
                <figcaption style={caption}>{name}</figcaption>
                {typeof state === 'function' ? createElement(state as () => ReactNode) : state}
              </figure>
            ))}
          </div>
        </section>
      ))}
    </div>
  )
}

/**
 * The browser fills in the variable before it reads the `font` shorthand, so it can stand inside
 * one.
 */
const font = 'var(--ozm-typography-font_family)'
const sheet: CSSProperties = {
  background: 'var(--ozm-elevation-1)',
  boxSizing: 'border-box',
  color: 'var(--ozm-foreground-default)',
  minHeight: '100vh',
  padding: 20,
}
const heading: CSSProperties = { font: `600 15px/1.4 ${font}`, margin: '28px 0 8px' }
const caption: CSSProperties = { color: 'var(--ozm-foreground-info)', font: `400 10px/1.6 ${font}`, margin: '0 0 4px' }
const row: CSSProperties = { alignItems: 'flex-start', display: 'flex', flexWrap: 'wrap', gap: '14px 20px' }
