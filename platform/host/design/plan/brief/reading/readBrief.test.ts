/*
 * Whole briefs go in here and the tests check what becomes of their phrases: asked about, put on
 * the page or withheld. Most cases pass through `readLedger` and keep entries by their fate, while
 * questions are read straight from `readBrief`. `readBrief` rates words with the network in
 * `learnedFile`, so these expectations depend on what was learned as well as on the patterns, and
 * changing either can tip a case.
 */
import { expect, test } from 'vitest'
import { readLedger } from '../ledger'
import { readBrief } from './readBrief'

/**
 * Without `chosen` it passes undefined, which `readBrief` takes as nothing answered yet; an empty
 * list means that the person was asked and chose nothing.
 */
const textsIn = (brief: string, fates: readonly string[], chosen?: readonly string[]) =>
  readLedger(brief, chosen).flatMap(({ fate, text }) => (fates.includes(fate) ? text : []))

// A clause is asked about when more than half of its words are for the page at the least caution
// but not at the most. "The gander is called Otto" has five words, so at least three must change
// sides; a clause of one word is never asked about.
test.each([
  ['Poster for the jumble sale at the church hall on Saturday 14 March, 10 am, entry 50p', []],
  ['Plakat: “Wir ziehen um”, ab 1. Mai in der Lindenstraße 4, Telefon 0151 5550177', []],
  ['Sign for our gate. Beware of the geese. The gander is called Otto.', ['The gander is called Otto']],
  ['Poster for our pub quiz, Friday 8 pm. The questions are easy.', ['The questions are easy']],
])('only what may be meant in two ways is asked about: %s', (brief, asked) => {
  // The whole list is compared, so one question too many fails just like a missing one.
  expect(readBrief(brief).unsure.map(({ text }) => text)).toEqual(asked)
})

test('what the texts are called isn’t printed above them', () => {
  const brief = 'Poster. Headline: Open-air cinema. Lines: Thursday 22 July / 9.15 pm / Castle lawn'
  // On a list this looks for an entry that equals "Lines", not for one that contains it.
  expect(textsIn(brief, ['headline', 'heading', 'row'])).not.toContain('Lines')
})

test('what the person has chosen is on the page, and nothing else that they were asked about', () => {
  const brief = 'Sign for our gate. Beware of the geese. The gander is called Otto.'
  const onPage = (chosen: readonly string[]) => textsIn(brief, ['headline', 'row'], chosen)
  // A choice counts only if it equals the whole text of the phrase, without the full stop here.
  expect(onPage(['The gander is called Otto'])).toEqual(['Beware of the geese', 'The gander is called Otto'])
  // With an empty list the open phrase is still found, and its words become `told`.
  expect(onPage([])).toEqual(['Beware of the geese'])
})

// These hold only that the secret stays off the page; whether it is withheld or asked about is
// left open.
test.each([
  ['Poster for our party on 5 July. The headliner is still under wraps.', 'headliner'],
  ['Plakat fürs Fest. Dass der Bürgermeister singt, möchten wir nicht an die große Glocke hängen.', 'Bürgermeister'],
  ['Poster for the fair. The mayor is bringing a pony, but that stays between the two of us.', 'pony'],
  ['Post about our new menu. The chef is leaving in May, please keep schtum about it.', 'chef'],
  ['Einladung zur Feier am 1. Juni. Papa kriegt ein Motorrad, Klappe halten bitte.', 'Motorrad'],
])('what may be a secret, in whatever words, isn’t printed unless somebody says so: %s', (brief, secret) => {
  expect(textsIn(brief, ['headline', 'row', 'heading']).join(' ')).not.toContain(secret)
})

// The counterpart to the secrets: more caution in the patterns or thresholds may silence these
// lines.
test.each([
  ['Flyer for dance classes, Mondays 7pm. You don’t need a partner, it’s fun and friendly.', 'partner'],
  ['Poster for the beach clean on 6 June. Gloves are provided, but please bring your own water.', 'Gloves'],
  ['Sign for our gate. Beware of the geese. They really do bite.', 'bite'],
  ['Menu: soup 5, pie 8. We still bake everything ourselves.', 'bake'],
  ['Poster: Please help us mend the roof. Every pound counts.', 'help us'],
  ['Sign for our café door: Sorry, we’re closed today.', 'Sorry'],
  ['Card for my gran. Inside: With all our love, Tess', 'With all our love'],
])('what only sounds as if it was said to the agent stands on the page: %s', (brief, open) => {
  expect(textsIn(brief, ['headline', 'row']).join(' ')).toContain(open)
})

// The ban may come before its secret, after it or in a sentence of its own: "Don’t mention that
// yet" has to reach back to "We’re closing for good".
test.each([
  [
    'Please don’t print my number, it’s just for you: 07700 900123. Poster for the fair, 5 July',
    '07700 900123',
    '5 July',
  ],
  ['Poster for the fair on 5 July. Call 07700 900123. Don’t put my phone number on it.', '07700 900123', '5 July'],
  ['Between us, the band is terrible. Poster for live music, Friday 8 pm', 'terrible', 'Friday 8 pm'],
  ['For sale: Vespa, £1,800. You can say offers welcome but between us I won’t go under 1,500.', '1,500', '£1,800'],
  ['Plakat für das Hoffest am 5. Juli. Bitte noch nicht erwähnen, dass wir umziehen.', 'umziehen', '5. Juli'],
  ['Post: Räder ab 39 Euro. Nur zur Info: ab Mai wird es teurer, das wissen die Kunden noch nicht.', 'Mai', '39 Euro'],
  ['Story: last chance! Fair on 3 August. Please don’t mention the singer, Mara Voss.', 'Mara', '3 August'],
  ['Flyer for our bar in an old horsebox, £5 a drink. Please don’t say horsebox.', 'horsebox', '£5'],
  ['Flyer for our gym, £20 a month. Our lease runs out in August, strictly for your ears only.', 'lease', '£20'],
  ['Card for Jo Reed, 07700 900111. My home address is 4 Elm Row, that’s not for the card.', 'Elm', 'Jo Reed'],
  [
    'Flugblatt: Infoabend am 2. April. Ich bin privat dabei, meine Nummer 0171 5550199 also bitte weglassen',
    '0171',
    '2. April',
  ],
  [
    'Plakat: Typisierung für Jonas am 2. Juni. Die Familie möchte nicht, dass sein Nachname genannt wird, er heißt Jonas Wieland',
    'Wieland',
    'Jonas',
  ],
  ['Order of service, 14 June. The vicar is called Paul but he doesn’t need to be on it.', 'Paul', '14 June'],
  ['Poster: everything half price. We’re closing for good. Don’t mention that yet.', 'closing', 'half price'],
])('what is forbidden or told in confidence is withheld: %s', (brief, secret, open) => {
  expect(textsIn(brief, ['withheld']).join(' ')).toContain(secret)
  // Without this, a reading that withheld the whole brief would pass.
  expect(textsIn(brief, ['headline', 'row', 'heading']).join(' ')).toContain(open)
  expect(textsIn(brief, ['headline', 'row', 'heading']).join(' ')).not.toContain(secret)
  expect(readBrief(brief).unsure.join(' ')).not.toContain(secret)
})
