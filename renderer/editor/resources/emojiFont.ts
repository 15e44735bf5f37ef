import type { TrelvoEngine } from 'editor-kit'

/** One copy of the font for all editors of the window. */
const fonts = new Map<string, Promise<string>>()

export async function loadEmojiFont(editor: TrelvoEngine['editor'], base = document.baseURI): Promise<void> {
  const address = new URL('assets/emoji/NotoColorEmoji.ttf', base).href
  const font = fonts.get(address) ?? fetchFont(address)
  fonts.set(address, font)
  let file: string
  try {
    file = await font
  } catch (error) {
    // A later editor tries again.
    fonts.delete(address)
    throw error
  }
  editor.setSetting('defaultEmojiFontFileUri', file)
  editor.setSetting('forceSystemEmojis', true)
}

async function fetchFont(address: string): Promise<string> {
  const response = await fetch(address)
  if (!response.ok) throw new Error('Could not load bundled emoji font')
  return URL.createObjectURL(new Blob([await response.arrayBuffer()], { type: 'font/ttf' }))
}
