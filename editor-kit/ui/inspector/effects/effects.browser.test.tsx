/*
 * Checks the effects panel in a running editor, and the search that leads from a filter effect
 * back to its asset. The first test clicks through cards and watches the order of the block's
 * effects together with the recorded undo steps. The second needs no interface: it makes effects
 * and looks each one up again.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { createFilter, findFilterAsset } from './filters/filterAssets'

const effect = (name: string) => `//zv.zelvan.ozm/effect/${name}`
let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

test('an effect is exchanged in its place, and its panel stays with that place', async () => {
  const { trelvo, engine, steps } = at
  const { asset, block } = engine
  asset.addLocalSource('zv.zelvan.effect')
  for (const name of ['pixelize', 'glow', 'vignette'])
    asset.addAssetToSource('zv.zelvan.effect', { id: name, meta: { effectType: effect(name) } })
  const id = at.addRectangle()
  block.setFill(id, block.createFill('image'))
  // Three effects, so that the one in the middle shows whether an exchange keeps its place between
  // its neighbours.
  for (const name of ['glow', 'vignette', 'sharpie']) block.appendEffect(id, block.createEffect(effect(name)))
  engine.editor.addUndoStep()
  at.select(id)
  const names = () => block.getEffects(id).map((each) => block.getType(each).split('/').pop())
  const card = (name: string) => page.getByRole('button', { name, exact: true })

  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/effects', { payload: { effectId: block.getEffects(id)[1] } })
  // Vignette is the effect that the panel was opened for, so clicking its card takes it away.
  await card('Vignette').click()
  expect(names()).toEqual(['glow', 'sharpie'])
  // The panel still stands for the second place though it is empty now, so the new effect goes
  // between the others and not to the end.
  await card('Pixelize').click()
  expect(names()).toEqual(['glow', 'pixelize', 'sharpie'])
  await card('Vignette').click()
  expect(names()).toEqual(['glow', 'vignette', 'sharpie'])
  await page.getByRole('button', { name: 'Reset' }).click()
  expect(names()).toEqual(['glow', 'sharpie'])
  // Exchanging pixelize for vignette counts as one "add", not as a removal and an addition.
  expect(steps).toEqual(['remove', 'add', 'add', 'remove'].map((change) => `action.effect.${change}`))
})

test('a filter is known again by what it was made of', () => {
  // Both tables share one address, so only the tile counts can tell "coarse" from "fine".
  const table = { uri: '/table.png', horizontalTileCount: '5', verticalTileCount: '5' }
  const assets: AssetDefinition[] = [
    { id: 'desert', meta: { darkColor: '#4b1f0f', lightColor: '#ffd9a0' } },
    { id: 'lagoon', meta: { darkColor: '#06304a', lightColor: '#b8f4e8' } },
    { id: 'coarse', meta: { ...table, horizontalTileCount: '4' } },
    { id: 'fine', meta: table },
  ]
  const results = assets.map(({ id, meta }) => ({ id, meta }))
  const found = results.map((asset) => findFilterAsset(at.engine, createFilter(at.engine, asset), results)?.id)
  expect(found).toEqual(['desert', 'lagoon', 'coarse', 'fine'])
})
