/*
 * The usual setup for pages that are presented as slides. They lie apart, with a panel for the
 * slides at the left and one for speaker notes at the bottom.
 */
import type { Setup } from './Setup'
import { usualSetup } from './usualSetup'

export const slideDeck: Setup = {
  ...usualSetup,
  pagesLieApart: true,
  holdsPage: true,
  placesPages: true,
  isPresented: true,
  panels: [
    {
      id: 'brisel.slides',
      title: 'Slides',
      position: 'left',
      content: 'slides',
      icon: '<rect x="3.5" y="4.5" width="17" height="11" rx="1.5"/><path d="M12 15.5v4M8.5 20l3.5-2.5 3.5 2.5"/>',
    },
    { id: 'brisel.notes', title: 'Speaker notes', position: 'bottom', content: 'notes' },
  ],
}
