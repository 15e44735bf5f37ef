/*
 * Checks which places fonts sent with a message take, using a store in a test folder. Both runs
 * send the same fonts in the same order: Caveat, Inter, then a file that can't be read. The
 * message alone therefore decides which one sets the headlines.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { initialSettings } from '../../samples/initialSettings'
import { Store } from '../../store/Store'
import { testFolder } from '../../testing/testHost'
import { attachedTypefaces } from './attachedTypefaces'

const { resolve } = createRequire(import.meta.url)
const packages = {
  Caveat: '@expo-google-fonts/caveat/700Bold/Caveat_700Bold.ttf',
  Inter: 'inter-ui/variable/InterVariable.woff2',
}

test.each([
  ['A poster for the harbour run', 'Caveat', 'Inter Variable'],
  ['A poster. Text in Caveat, headlines in Inter Variable', 'Inter Variable', 'Caveat'],
])('fonts sent along with “%s” set headlines in %s and text in %s', async (message, display, text) => {
  const library = { files: [], packs: [] }
  const store = await Store.open(await testFolder(), { settings: initialSettings.new, library })
  const shelf = { design: 'd' }
  const fonts = Object.entries(packages).map(async ([name, path]) => ({
    name,
    file: await store.keepFile(shelf, await readFile(resolve(path)), 'ttf'),
  }))
  const damaged = { name: 'Pier.ttf', file: await store.keepFile(shelf, 'no font', 'ttf') }
  const { setIn, unread } = await attachedTypefaces(store, shelf, [...(await Promise.all(fonts)), damaged], message)
  expect(unread).toEqual(['Pier.ttf'])
  // Caveat is there in 700 only, so as text it gets 700 although 400 is wanted. Inter can show
  // 400, and its one variable file is listed as nine variants.
  expect(setIn({ display: 'Fraunces', text: 'DM Sans' })).toMatchObject({
    display,
    text,
    letters: { display: { weight: 700 }, text: { weight: text === 'Caveat' ? 700 : 400 } },
    files: { Caveat: [{ weight: 700 }], 'Inter Variable': { length: 9 } },
  })
})
