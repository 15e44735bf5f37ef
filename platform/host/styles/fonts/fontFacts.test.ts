import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { readFontFacts } from './fontFacts'

const { resolve } = createRequire(import.meta.url)

test('a font with a single wrong byte is refused, and keeps nobody busy', async () => {
  const font = readFileSync(resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff'))
  await expect(readFontFacts('whole.woff', font)).resolves.toMatchObject({ family: 'DM Sans', weight: 400 })
  font[374] = 157
  await expect(readFontFacts('damaged.woff', font)).rejects.toThrow('damaged.woff is no font that can be used.')
})
