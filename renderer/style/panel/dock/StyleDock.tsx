/*
 * Shows the open section's card above the bar and closes it when a press lands outside. The parent
 * owns which section is open; this component only asks for closing through onClose. While a card
 * is open it listens on the window, and focus moves into the card if it was opened by keyboard.
 */
import { useStableCallback } from 'basics/react'
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import type { NotesSection } from 'renderer/bridge'
import { IkCloseButton } from 'renderer/inspector-kit'
import { leaveField } from 'renderer/interface'
import { styleSections } from '../../document'
import './style-dock.css'

interface StyleDockProps {
  readonly open: NotesSection | null
  readonly onClose: () => void
  readonly bar: ReactNode
  /** The open section's card. */
  readonly children: ReactNode
}

/** Presses there belong to the card, wherever they are drawn. */
const near = '.style-dock, .style-panel-header, .ik-popover, .style-steps-pop'

/** The card of one section over the sheet, and the bar from which it opens. */
export function StyleDock({ open, onClose, bar, children }: StyleDockProps) {
  const dock = useRef<HTMLDivElement>(null)
  const close = useStableCallback(onClose)
  useEffect(() => {
    if (!open) return undefined
    const pressed = ({ target }: PointerEvent) => {
      // The bar counts as near. Otherwise pressing the active item would close the card on
      // pointerdown, and the click that follows would open it again.
      if (target instanceof Element && target.closest(near)) return
      // Comes before close, since closing unmounts the card together with any field in it.
      leaveField(dock.current)
      close()
    }
    // Listening in the capture phase catches presses whose handlers stop propagation further down.
    // Removal must pass the same flag.
    window.addEventListener('pointerdown', pressed, true)
    return () => window.removeEventListener('pointerdown', pressed, true)
  }, [open, close])

  // Whoever opens a card by keyboard goes on in it.
  useLayoutEffect(() => {
    if (open && dock.current?.querySelector('.style-bar :focus-visible'))
      dock.current.querySelector<HTMLElement>('.style-card-head button')?.focus()
  }, [open])

  const section = styleSections.find(({ id }) => id === open)
  return (
    <div className="style-dock" ref={dock}>
      {section && (
        <section className="style-card" id="style-card" aria-label={section.title}>
          <header className="style-card-head">
            <div>
              <h2>{section.title}</h2>
              <p>{section.subtitle}</p>
            </div>
            <div className="ik">
              <IkCloseButton onClose={onClose} />
            </div>
          </header>
          <div key={section.id} className="style-card-body style-cards" data-ik-scroll>
            {children}
          </div>
        </section>
      )}
      {bar}
    </div>
  )
}
