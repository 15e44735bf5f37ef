/*
 * Lists the briefs from which sample conversations are played, together with the ids of the styles
 * that some of them apply. Ages are in days and may be fractions: 0.08 is just under two hours,
 * which keeps the newest design within the three hours that the test of shared samples allows.
 */
import type { SampleChat } from './playedDesign'

/**
 * `id(7)` gives `5eed0000-0007-4000-8000-000000000010`. The last character matters, as tab ids are
 * made by replacing it. Numbers from 20 on are in use by other samples.
 */
const id = (number: number) => `5eed0000-${String(number).padStart(4, '0')}-4000-8000-000000000010`

export const styleIds = {
  tidewater: '7a1de0aa-0001-4000-8000-000000000001',
  bakery: '7a1de0aa-0002-4000-8000-000000000002',
} as const

/** Conversations of the last weeks, in the states in which lists may show them. */
export const sampleChats: readonly (SampleChat & { readonly hasAttachments?: boolean })[] = [
  {
    id: id(1),
    brief: 'Poster for the night swim at the old lido on 21 June, 9 pm, €12',
    daysAgo: 0.08,
    styleId: styleIds.tidewater,
  },
  { id: id(2), brief: 'Carousel about our pottery classes on Fridays, 7 pm in the Old Mill', daysAgo: 0.3 },
  {
    id: id(3),
    brief: 'Flyer for the neighbourhood jazz evening on 14 March in the Courtyard',
    daysAgo: 1.1,
    isManual: true,
  },
  { id: id(4), brief: 'Presentation about the new bike lanes, 6 slides, in blue', daysAgo: 2.4, isPinned: true },
  { id: id(5), brief: 'Post about the plum bread that is back on Saturday', daysAgo: 4, styleId: styleIds.bakery },
  { id: id(6), brief: 'Story for the spring market on 4 April, in green', daysAgo: 6.5 },
  { id: id(7), brief: 'Invitation for the “Long Table” dinner on 30 August, 6 pm', daysAgo: 9, hasAttachments: true },
  { id: id(8), brief: 'What can you make for a small museum?', daysAgo: 12 },
  { id: id(9), brief: 'Menu for a wine bar, in red', daysAgo: 19 },
  { id: id(10), brief: 'Programme for the town choir', daysAgo: 23, scenarios: ['fail'] },
  { id: id(11), brief: 'Campaign for the coffee roastery in all formats', daysAgo: 41 },
]
