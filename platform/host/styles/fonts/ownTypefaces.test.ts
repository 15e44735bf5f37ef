import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { emptyStyle } from '../../channels/emptyStyle'
import { composePages } from '../../design/composePages'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { textWidth } from '../../design/typefaces'
import { initialSettings } from '../../samples/initialSettings'
import { Store } from '../../store/Store'
import { testFolder } from '../../testing/testHost'
import { styleLook } from '../styleLook'

test('a design is set in the typeface that somebody has brought for its style', async () => {
  const store = await Store.open(await testFolder(), {
    settings: initialSettings.new,
    library: { files: [], packs: [] },
  })
  const style = emptyStyle('Salt')
  const folder = join(store.filesFolder({ style: style.id }), 'fonts')
  await mkdir(folder, { recursive: true })
  const { resolve } = createRequire(import.meta.url)
  const packed = resolve('@fontsource/dm-sans/files/dm-sans-latin-800-normal.woff2')
  await writeFile(join(folder, 'own.woff2'), await readFile(packed))
  const file = { file: 'fonts/own.woff2', weight: 800, style: 'normal' } as const
  const font = { family: 'Saltworks', files: [file], missing: false, localDesigns: false }
  const document = { ...style.document, fonts: [{ ...font, face: 'display' }] }

  const plan = planFromMessage('A poster for the harbour run')
  const shelf = { design: 'd' }
  const { typefaces } = await styleLook(store, shelf, { ...style, document }, plan)
  expect(typefaces).toMatchObject({ display: 'Saltworks', text: plan.typefaces.text })
  const pages = composePages({ ...plan, typefaces })
  const headline = pages[0]!.blocks.find(({ name }) => name === 'Headline')!
  const face = { family: 'Saltworks', weight: 800 }
  expect(headline).toMatchObject({ face: { family: 'Saltworks' } })
  expect(textWidth('Harbour', face, 100)).toBeCloseTo(textWidth('Harbour', { ...face, family: 'DM Sans' }, 100))
  const { uri, weight } = (await prepareSceneFiles(store, shelf, pages, plan)).fontOf(face)
  const kept = await readFile(store.filePath(shelf, uri.replace('workspace://assets/', '')))
  expect([weight, kept.readUInt32BE(0)]).toEqual(['extraBold', 0x00010000])
})
