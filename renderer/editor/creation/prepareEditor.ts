import { prepareEngine } from 'editor-kit'
import { fetchEmojiFont } from '../resources/emojiFont'

export const engineOptions = { baseURL: './assets/' }

/** Lets come what every editor needs. An editor that misses something asks for it again, and says what fails. */
export function prepareEditor(): void {
  for (const coming of [prepareEngine(engineOptions), fetchEmojiFont()]) coming.catch(() => {})
}
