/*
 * Recognises a message that wants the given style, or just its logo or typefaces, on the design,
 * and answers with an Edit. `styleReader` returns undefined unless the whole message is about
 * this. It then settles the cases without a style, next the logo, next the typefaces, and leaves
 * the rest to `wearing`.
 */
import { escaped } from 'basics/words'
import { consistsOf } from '../../design/plan/brief/wholly'
import { drawnPictures } from '../../design/plan/look/drawings'
import { withStyle } from '../../design/plan/look/otherLook'
import type { StyleLook } from '../../styles/styleLook'
import type { Edit, Reader } from './Edit'
import { besideStyles, fillers, ofStyles, things, wherever } from './vocabulary'

/** "Use our brand colours", "in the Tidewater style", "put our logo on it" */

const letters = wherever(things.font)
const colors = wherever('colou?rs?, look', 'farben')
const logo = wherever('logos?')

export const noLogo = {
  en: 'Attach your logo to your next message, and I put it on.',
  de: 'Häng dein Logo an die nächste Nachricht, dann setze ich es darauf.',
}

/** The design is to wear this style from now on. */
export const wearing = (style: StyleLook): Edit => ({ plan: (plan) => withStyle(plan, style), redraws: drawnPictures })

export const styleReader: Reader = ({ text, about = '' }, { style }) => {
  const asked = `${about} ${text}`
  const meant = [ofStyles, logo, ...(style ? [new RegExp(escaped(style.name), 'giu')] : [])]
  // `search` starts at the first letter whatever `lastIndex` says, so these global patterns can be
  // asked repeatedly.
  const isMeant = meant.some((words) => asked.search(words) >= 0)
  // "Green and white, they are our colours"
  if (
    /^(?:they|those|these|das|sind|are)(?!\p{L})/iu.test(asked) ||
    !isMeant ||
    !consistsOf(asked, ...meant, letters, colors, besideStyles, fillers)
  )
    return undefined
  // Comes before the general answer below, which would otherwise also catch a wish for a logo.
  if (!style && asked.search(logo) >= 0) return { failed: noLogo }
  if (!style)
    return { failed: { en: 'Choose a style below the chat first.', de: 'Wähle zuerst einen Stil unter dem Chat.' } }
  if (asked.search(logo) >= 0)
    return {
      plan: (plan) => ({ ...plan, logo: style.logo }),
      failed: style.logo ? undefined : { en: 'The style has no logo yet.', de: 'Der Stil hat noch kein Logo.' },
    }
  // “Our brand fonts” takes the typefaces alone; “our brand fonts and colours” falls through to
  // the whole style.
  if (asked.search(letters) >= 0 && asked.search(colors) < 0)
    return { plan: (plan) => ({ ...plan, typefaces: style.typefaces }) }
  return wearing(style)
}
