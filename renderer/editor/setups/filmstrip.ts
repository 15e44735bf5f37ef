/*
 * The usual setup for pages that lie apart, with a strip of them in a panel at the bottom.
 */
import type { Setup } from './Setup'
import { around, usualSetup } from './usualSetup'

export const filmstrip: Setup = {
  ...usualSetup,
  padding: around(60, 70),
  pagesLieApart: true,
  holdsPage: true,
  placesPages: true,
  panels: [{ id: 'brisel.pages', title: 'Pages', position: 'bottom', content: 'strip' }],
}
