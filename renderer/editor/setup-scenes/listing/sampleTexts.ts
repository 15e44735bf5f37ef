/**
 * Holds the sample texts that new screenshots are filled with, one entry per screenshot. What is
 * given in both languages is shown in the listing's current one and kept as a translated caption;
 * plain strings are drawn as they are. The line breaks in the headlines are part of the text and
 * reach the block unchanged.
 */
export interface Bilingual {
  readonly en: string
  readonly de: string
}

/**
 * The type of a field decides how its text is treated: making a plain one `Bilingual` turns it
 * into a caption with a key.
 */
export interface ScreenshotTexts {
  readonly headline: Bilingual
  readonly subtitle: Bilingual
  readonly greeting: string
  readonly subheading: string
  readonly cardTitle: string
  /**
   * Drawn 0.03 of the page's width further in than the card's title, because it stands inside the
   * coloured card.
   */
  readonly cardDetail: string
}

/** What new screenshots say, one after the other: an app that helps people to look after their plants. */
export const screenshotTexts: readonly ScreenshotTexts[] = [
  {
    headline: { en: 'A home that\ngrows with you', de: 'Ein Zuhause,\ndas mitwächst' },
    subtitle: { en: 'Plant care that fits into your day.', de: 'Pflanzenpflege, die in deinen Tag passt.' },
    greeting: 'Good morning',
    subheading: 'Three plants would like some water',
    cardTitle: 'Monstera, by the window',
    cardDetail: 'Water today · 200 ml',
  },
  {
    headline: { en: 'Water on\nthe right day', de: 'Gießen, wenn\nes Zeit ist' },
    subtitle: { en: 'Gentle reminders, never too many.', de: 'Sanfte Erinnerungen, nie zu viele.' },
    greeting: 'This week',
    subheading: 'Two quiet days, then the ferns',
    cardTitle: 'Boston fern',
    cardDetail: 'Next on Thursday',
  },
  {
    headline: { en: 'Know what\neach leaf says', de: 'Verstehe, was\ndas Blatt sagt' },
    subtitle: { en: 'Take a photo, get a clear answer.', de: 'Ein Foto, eine klare Antwort.' },
    greeting: 'All is well',
    subheading: 'Your calathea only wants less sun',
    cardTitle: 'What to do',
    cardDetail: 'Move it one metre back',
  },
  {
    headline: { en: 'Watch them\nflourish', de: 'Sieh ihnen\nbeim Wachsen zu' },
    subtitle: { en: 'A diary that writes itself.', de: 'Ein Tagebuch, das sich selbst schreibt.' },
    greeting: 'Your year in green',
    subheading: 'Fourteen new leaves since March',
    cardTitle: 'Fiddle-leaf fig',
    cardDetail: '38 cm taller than last year',
  },
]
