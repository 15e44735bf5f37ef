/*
 * Draws a row of buttons, one for each style section, with a small preview taken from the canvas,
 * and after them a switch for the classic view. It keeps no state: the active section and the view
 * come in as props, and presses go out through the two callbacks. The mode decides what a button
 * means, either a toggle for a card or a way to a section, and the aria attributes change with it.
 */
import { FileTextIcon } from '@phosphor-icons/react/dist/csr/FileText'
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image'
import type { NotesSection, StyleDocument } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { StyleLogoImage } from '../../canvas/logo/StyleLogoImage'
import { faceFontStack, leadingSwatches, logoOnPaper, primaryLogo, styleSections } from '../../document'
import { StyleSwitch } from '../header/StyleSwitch'
import './style-bar.css'

interface StyleBarProps {
  readonly kitId: string
  readonly canvas: StyleDocument | null
  readonly scheme: string
  /** Over the sheet, where it opens cards, or above all cards of the classic view, where it leads to them. */
  readonly mode: 'floating' | 'anchor'
  readonly active: NotesSection | null
  readonly disabled?: boolean
  readonly classic: boolean
  /** Nothing closes what is open. */
  readonly onSelect: (section: NotesSection | null) => void
  readonly onClassicChange: (classic: boolean) => void
}

/** The parts of a style, each with a glimpse of what it holds. */
export function StyleBar(props: StyleBarProps) {
  const { kitId, canvas, scheme, mode, active, disabled, classic, onSelect, onClassicChange } = props
  return (
    <nav className={`style-bar style-bar--${mode}`} aria-label="Style categories">
      {styleSections.map(({ id, title }) => {
        const isActive = id === active
        // A floating button is a toggle: pressing the active one passes null, which closes its
        // card. An anchor passes its id even while active, so that one can return to the start of
        // that section.
        const isFloating = mode === 'floating'
        return (
          <button
            key={id}
            type="button"
            className={`style-bar-item${isActive ? ' is-active' : ''}`}
            title={title}
            aria-label={title}
            disabled={disabled}
            aria-expanded={isFloating ? isActive : undefined}
            aria-controls={isFloating ? 'style-card' : undefined}
            aria-current={!isFloating && isActive ? 'location' : undefined}
            onClick={() => onSelect(isFloating && isActive ? null : id)}
          >
            <span className="style-bar-preview" aria-hidden="true">
              <SectionPreview section={id} kitId={kitId} canvas={canvas} scheme={scheme} />
            </span>
            <span>{title}</span>
          </button>
        )
      })}
      <span className="style-bar-sep" />
      <StyleSwitch className="style-bar-switch" checked={classic} disabled={disabled} onChange={onClassicChange}>
        Classic view
      </StyleSwitch>
    </nav>
  )
}

interface SectionPreviewProps extends Pick<StyleBarProps, 'kitId' | 'canvas' | 'scheme'> {
  readonly section: NotesSection
}

function SectionPreview({ section, kitId, canvas, scheme }: SectionPreviewProps) {
  switch (section) {
    case 'logo': {
      // A missing canvas and a canvas without a logo both end in the empty placeholder.
      const logo = canvas ? primaryLogo(canvas) : undefined
      if (!logo) return <span className="style-bar-empty" />
      const { takesText, plate } = logoOnPaper(logo)
      return <StyleLogoImage src={brandFileUrl(kitId, logo.file)} compact ink={takesText} plate={plate} />
    }
    case 'colors':
      // Without a canvas the list is empty and no dots are drawn. The scheme is passed on because
      // the leading swatches are chosen for it.
      return (canvas ? leadingSwatches(canvas, scheme) : []).map(({ id, hex }) => (
        <span key={id} className="style-bar-dot" style={{ background: hex }} />
      ))
    case 'typography': {
      const fonts = canvas?.fonts
      const display = fonts?.find(({ face }) => face === 'display')
      // Stays undefined where there is no canvas or no display face, and the sample letters then
      // inherit the font around them.
      const fontFamily = display && faceFontStack(kitId, fonts, 'display')
      return <span style={{ fontFamily }}>Aa</span>
    }
    case 'imagery':
      return <ImageIcon size={16} />
    case 'more':
      return <FileTextIcon size={16} />
  }
}
