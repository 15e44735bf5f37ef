/*
 * Draws the chat card that lists the fonts of a style, one row for each family with its uses and
 * how it is shown now. A single open family switches the whole card from the short Available
 * status to an explanation and a closing hint. The card has no buttons, and the deep comparison by
 * dequal spares a redraw when an equal card arrives as a new object.
 */
import { dequal } from 'dequal'
import { memo } from 'react'
import type { TimelineItem } from 'renderer/bridge'
import { isOpenRequest, openFontsSentence, shownAsText } from './fontTexts'
import '../cards/cards.css'
import './fonts.css'

/** Reports how each typeface of a style is shown. What to do about it is decided on the style canvas. */
export const FontsCard = memo(function FontsCard({ card }: { card: Extract<TimelineItem, { type: 'styleFonts' }> }) {
  const { fonts } = card
  // False for an empty list, which therefore reads Available. openFontsSentence filters by the
  // same test, so its text is not empty where the card shows it.
  const isOpen = fonts.some(isOpenRequest)
  return (
    <section
      className="chat-card style-suggest style-fonts-card"
      aria-label="Fonts"
      data-open={isOpen ? 'true' : undefined}
    >
      <header className="chat-card-header">
        <h2 className="chat-card-title">Fonts</h2>
        {!isOpen && <span className="chat-card-status">Available</span>}
      </header>
      {isOpen && (
        <>
          <p>{openFontsSentence(fonts)}</p>
          <p>
            Fonts are licensed software. I can only include fonts that are open-licence or already on your computer. If
            you hold a licence for these, upload the files. Otherwise I can use the closest open match.
          </p>
        </>
      )}
      <ul className="chat-card-rows">
        {fonts.map((font) => (
          <li key={font.family}>
            <p>
              <strong>{font.family}</strong> <span className="style-font-roles">{font.usedFor?.join(', ')}</span>
            </p>
            <p className="style-font-shown">{shownAsText(font)}</p>
          </li>
        ))}
      </ul>
      {isOpen && (
        <p className="style-fonts-hint">Choose on the style canvas: upload the fonts or use the closest match.</p>
      )}
    </section>
  )
}, dequal)
