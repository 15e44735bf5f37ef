/*
 * Chooses the card of a style's section and puts the section's notes below it. The shared inputs
 * pass through to the card, while requests to edit a text style, the call to action or a pairing
 * are turned into selections for onShow. The section named more has no card and consists of its
 * notes alone.
 */
import type { NotesSection } from 'renderer/bridge'
import type { StyleSelection } from '../document'
import type { FontAction, FontsService } from '../panel/fontsService'
import type { CardInputs } from './CardInputs'
import { ColorsCard } from './colors/ColorsCard'
import { ImageryCard } from './imagery/ImageryCard'
import { LogosCard } from './logos/LogosCard'
import { NotesCard } from './NotesCard'
import { TypeCard } from './type/TypeCard'

interface SectionCardProps extends CardInputs {
  readonly section: NotesSection
  readonly styleName: string
  readonly fonts?: FontsService
  readonly onFontAction: FontAction
  readonly onAddLogo: (path?: string) => void
  readonly onReplaceLogo: (file: string) => void
  readonly onAddImage: (path?: string) => void
  readonly onAddPairing: () => void
  /** Shows an element on the sheet, with its inspector. */
  readonly onShow: (selection: StyleSelection) => void
}

/** Everything about one section of a style that isn't a single element on its sheet. */
export function SectionCard(props: SectionCardProps) {
  const { kitId, section, canvas, busy, onEdit } = props
  // The key gives each section a notes card of its own, so no field state carries over when the
  // section changes.
  const notes = <NotesCard key={section} {...{ kitId, section, busy, onEdit }} text={canvas.notes?.[section]} />
  if (section === 'more') return notes
  return (
    <>
      <CardOf {...props} />
      {notes}
    </>
  )
}

/**
 * Section and onShow are taken out here, so the cards don't receive them in the spread.
 */
function CardOf({ section, onShow, ...props }: SectionCardProps) {
  switch (section) {
    case 'logo':
      return <LogosCard {...props} />
    case 'colors':
      return <ColorsCard {...props} />
    case 'typography':
      return (
        <TypeCard
          {...props}
          onEditAll={(edits) => edits.forEach(props.onEdit)}
          onEditStyle={(id) => onShow({ kind: 'text', id })}
          onEditCta={() => onShow({ kind: 'cta', variant: 'primary' })}
          onEditPairing={(id) => onShow({ kind: 'pairing', id })}
        />
      )
    case 'imagery':
      return <ImageryCard {...props} />
    case 'more':
      // SectionCard returns before it gets here; the case completes the switch over all sections.
      return null
  }
}
