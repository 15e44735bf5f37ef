/*
 * Sends whole briefs through planFromMessage and compares what comes out with the size and purpose
 * expected of each page. The made helper boils a plan down to one line of text, so a row of the
 * table needs just a brief and that line. A separate test looks at the texts of a calendar, since
 * their layout doesn't show in a page's size.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../planFromMessage'

/** Size and place of each page, in millimetres where it gets printed. */
const made = (brief: string) => {
  const { pages } = planFromMessage(brief)
  const each = pages.map(({ width, height, dpi, purpose }) => {
    // A page with a dpi is turned back from pixels into millimetres: 2480 pixels at 300 to the
    // inch are 209.97, rounded to 210. Without a dpi the pixels stand as they are.
    const size = [width, height].map((side) => (dpi ? Math.round((side / dpi) * 25.4) : side)).join('×')
    // Cuts up to the last colon or slash, as the match is greedy.
    return `${size} ${purpose.replace(/^.*[:/]/, '')}`
  })
  // Pages alike in size and purpose count once, so these rows don't tell how many pages a plan
  // has.
  return [...new Set(each)].join(', ')
}

test.each([
  ['Lost dog, brown labrador named Rocky, last seen near the park', '210×297 print'],
  ['Instagram post: lost dog, brown labrador named Rocky', '1080×1350 ig-grid'],
  ['Fürs Schaufenster: Winterschlussverkauf, alles minus 50 Prozent', '420×594 print'],
  ['Ich möchte alle zu unserer Hochzeit am 3. Juni einladen, Schloss Biebrich', '127×178 print'],
  ['Briefumschlag für Kanzlei Roth, Goethestraße 3, Weimar', '162×114 print'],
  ['Door hanger for our window cleaners, call 555 0199', '102×229 print'],
  ['Tasse mit „Bester Opa“', '200×90 print'],
  ['A profile picture for our choir', '1000×1000 profile-circle'],
  ['Cover für unseren Podcast „Halbzeit“', '3000×3000 podcast-cover'],
  ['A YouTube Short about our new bikes', '1080×1920 yt-vertical'],
  ['A TikTok for our ice cream shop', '1080×1920 tiktok'],
  ['Ad for our flea market, in 16:9, 9:16 and 1:1', '1920×1080 post, 1080×1920 meta-story, 1080×1080 post'],
  ['LinkedIn-Beitrag: Wir suchen Verstärkung im Lager', '1200×1200 linkedin-feed'],
  ['Klappkarte zur Geburt von Emil', '105×148 print'],
  ['Titelseite für den Gemeindebrief: Aufstehen', '148×210 print'],
  ['Plakat und Facebook-Titelbild für die Feuerwehr', '420×594 print, 851×315 facebook-cover'],
  ['Poster for the fun run on 2 May. Also a facebook banner.', '420×594 print, 851×315 facebook-cover'],
  ['Logo + business card for Tregenna Joinery', '500×500 logo-use, 89×51 print'],
  ['Plakat A2 bitte + das gleiche hochkant für Insta: Kaltmiete live', '420×594 print, 1080×1350 ig-grid'],
  ['Instagram, Story und ein Plakat für das Sommerfest', '1080×1350 ig-grid, 1080×1920 meta-story, 420×594 print'],
])('“%s” is made for its place', (brief, pages) => {
  expect(made(brief)).toBe(pages)
})

test('a calendar has its months, whose weeks begin on Monday', () => {
  const { groups } = planFromMessage('Kalender 2027 für unseren Ruderverein').texts
  const [january, february, ...others] = groups.filter(({ heading }) => heading)
  expect(others).toHaveLength(10)
  // 1 January 2027 is a Friday: four empty days of three characters and the padding of a single
  // digit make 13 spaces.
  expect(january).toMatchObject({ heading: 'Januar', rows: [expect.stringMatching(/^ {13}1 {2}2 {2}3\n 4 /)] })
  expect(february!.rows[0]).toMatch(/ 28$/)
})
