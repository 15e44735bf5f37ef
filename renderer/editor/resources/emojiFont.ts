import type { TrelvoEngine } from 'editor-kit'

/** One copy of the font for all editors of the window. */
const fonts = new Map<string, Promise<string>>()

export async function loadEmojiFont(editor: TrelvoEngine['editor'], base?: string): Promise<void> {
  const file = await fetchEmojiFont(base)
  editor.setSetting('defaultEmojiFontFileUri', file)
  editor.setSetting('forceSystemEmojis', true)
}

/** Gives the font's address in this window. To be called early: the font comes while the engine starts. */
export function fetchEmojiFont(base = document.baseURI): Promise<string> {
  const address = new URL('assets/emoji/NotoColorEmoji.ttf', base).href
  const known = fonts.get(address)
  if (known) return known
  const font = fetchFont(address)
  fonts.set(address, font)
  // A later editor tries again.
  font.catch(() => fonts.delete(address))
  return font
}

async function fetchFont(address: string): Promise<string> {
  const response = await fetch(address)
  if (!response.ok) throw new Error('Could not load bundled emoji font')
  return URL.createObjectURL(new Blob([await response.arrayBuffer()], { type: 'font/ttf' }))
}
