/*
 * Lays out the given bar and, below it, one titled section for each entry of styleSections, whose
 * card the caller supplies through renderCard. The element ids come from sectionElementId, by
 * which useActiveSection finds the same sections again.
 */
import type { ReactNode } from 'react'
import type { NotesSection } from 'renderer/bridge'
import { sectionElementId, styleSections } from '../../document'
import './classic-view.css'

interface ClassicViewProps {
  readonly bar: ReactNode
  readonly renderCard: (section: NotesSection) => ReactNode
}

/** All cards of a style under its sheet, one below the other. */
export function ClassicView({ bar, renderCard }: ClassicViewProps) {
  return (
    <div className="style-classic">
      {bar}
      {styleSections.map(({ id, title, subtitle }) => {
        // Links the section to its heading, which gives the region its accessible name.
        const headingId = `${sectionElementId(id)}-title`
        return (
          <section key={id} className="style-section" id={sectionElementId(id)} aria-labelledby={headingId}>
            <header>
              <h2 id={headingId}>{title}</h2>
              <p>{subtitle}</p>
            </header>
            <div className="style-cards">{renderCard(id)}</div>
          </section>
        )
      })}
    </div>
  )
}
