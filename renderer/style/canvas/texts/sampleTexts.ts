/**
 * Holds the words that text roles show as samples, looked up by role. The three parts of a role
 * are joined without a separator, so the spaces at their edges belong to the words. A role with no
 * entry gets the heading's parts, which is why those stand in a constant of their own.
 */
const heading: SampleParts = ['Supporting ', 'detail', '']

/** What every text role says on the sheet. The middle part is where a highlight shows. */
export const sampleParts: Readonly<Record<string, SampleParts>> = {
  display: ['A clear voice, ', 'carried', ' through every detail'],
  heading,
  body: [
    'Type, color and spacing work together to give every page a ',
    'consistent voice',
    '. Headlines set the tone, body text carries the message, and the details hold it all in place.',
  ],
  eyebrow: ['', 'Introduction', ''],
  lead: ['Every page speaks in ', 'one voice', ', from its first headline to its last detail.'],
  small: ['Photograph: studio archive. ', 'Terms apply', ', details on request.'],
  quote: ['Good design is ', 'consistent', ' where it counts and flexible where it helps.'],
  code: ['const style = await styles.load(', "'name'", ');'],
}

export type SampleParts = readonly [before: string, emphasised: string, after: string]

/**
 * Has to stand above sampleTexts, which calls it while the module loads.
 */
export const partsOf = (role: string): SampleParts => sampleParts[role] ?? heading

/** The whole sentence of each standard role. */
export const sampleTexts: Readonly<Record<string, string>> = Object.fromEntries(
  ['eyebrow', 'display', 'body', 'heading', 'lead', 'small', 'quote'].map((role) => [role, partsOf(role).join('')]),
)

/** For roles whose text is set in two colours. */
export const twoToneSamples: Readonly<Record<string, string>> = {
  display: 'A clear voice in every detail. Type, color and spacing carry it through the page.',
  heading: 'Supporting detail. One level below the headline.',
  lead: 'Every page speaks in one voice. From its first headline to its last detail.',
}

export const listSample = ['One style for every format', 'Colors with a clear order', 'Type that scales with the page']

/**
 * The joined parts of the code role, with a trailing comment added.
 */
export const codeSample = "const style = await styles.load('name'); // the style"
export const commandSample = 'npx styles add name --all'

/**
 * An anchor has to occur letter for letter within one part of its role. Where writing rules change
 * it, as to 'The Details', sampleLayout falls back to the last two words of a part.
 */
export const linkAnchors: Readonly<Record<string, string>> = {
  body: 'the details',
  small: 'details on request',
  quote: 'where it helps',
}

export const termAnchors: Readonly<Record<string, string>> = { body: 'spacing', small: 'studio archive' }
