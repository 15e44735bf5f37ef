/*
 * Gives one catalogue typeface first to the eyebrow and then to the body, and checks that the
 * primary button follows and that the typeface ends up under the face 'body'.
 */
import { sampleStyle } from 'renderer/style/testing/sampleStyle'
import { expect, test } from 'vitest'
import type { StyleFolder } from '../StyleFolder'
import { addCatalogueFont } from './addCatalogueFont'

test('buttons go along when the texts get another typeface, and its name is then free for it', async () => {
  // Just keep is provided, and it hands back the file name without storing anything.
  const folder = { keep: async (file: string) => file } as Partial<StyleFolder> as StyleFolder
  const first = await addCatalogueFont(sampleStyle, { family: 'Inter', role: 'eyebrow' }, folder)
  const { cta, fonts } = await addCatalogueFont(first, { family: 'Inter', role: 'body' }, folder)
  expect(cta.primary).toMatchObject({ font: 'body', family: 'Inter' })
  expect(fonts.find(({ face }) => face === 'body')?.family).toBe('Inter')
})
