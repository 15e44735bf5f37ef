/** Ids of the tones that a text can take, with their labels. Models are told the ids. */
export const textTones: Readonly<Record<string, string>> = {
  professional: 'Professional',
  casual: 'Casual',
  friendly: 'Friendly',
  serious: 'Serious',
  humorous: 'Humorous',
  optimistic: 'Optimistic',
}

/** Ids of languages, with the names that people read and models are told. */
export const translationLanguages: Readonly<Record<string, string>> = {
  en_US: 'English (US)',
  en_UK: 'English (UK)',
  es: 'Spanish',
  fr: 'French',
  de: 'German',
  pt: 'Portuguese',
  it: 'Italian',
  ru: 'Russian',
  zh: 'Mandarin Chinese',
  ja: 'Japanese',
}
