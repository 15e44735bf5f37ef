/*
 * Runs the drop command on a real engine with a made-up host, whose callbacks write to one list,
 * so that each expectation checks which steps ran and in what order. The cases share one engine
 * and build on each other: once `succeeds` is false or the mode is Video, it stays so for those
 * that follow.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import { expect, test, vi } from 'vitest'
import type { ActionHost } from './ActionHost'
import { assetActions } from './assetActions'

test('a dropped asset goes into its target, else onto the page, and nowhere once another scene is open', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  const { block, scene } = engine
  const openPage = () => {
    const page = block.create('page')
    block.appendChild(scene.create(), page)
    return page
  }
  const page = openPage()
  const target = block.create('graphic')
  block.appendChild(page, target)

  const events: string[] = []
  let meanwhile = () => {}
  let succeeds = true
  const host = {
    engine,
    requestFocus: (id: number) => void events.push(`focus ${id}`),
    assets: {
      applyById: async (_source, id, apply) => {
        // Runs between the request and the arrival of the asset, where a test can change the open
        // scene.
        meanwhile()
        await apply({ id } as ResultAsset)
      },
      replaceOnBlock: async () => succeeds,
      addToScene: async (_asset, { clipType, placement }) => {
        events.push(`${clipType ?? 'block'} at ${placement?.center?.x}, ${placement?.center?.y}`)
        return succeeds ? 77 : undefined
      },
      announceDrop: (status) => void events.push(status),
    },
  } satisfies Partial<ActionHost> as unknown as ActionHost
  const drop = async (place: object) => {
    events.length = 0
    const request = { sourceId: 'source', assetId: 'cup', pageX: 3, pageY: 4, ...place }
    await assetActions(host)['asset.drop'](request)
    return events.join('; ')
  }

  expect(await drop({ target, page })).toBe(`focus ${target}; replaced`)
  // No block has this id, so the drop falls back to the page.
  expect(await drop({ target: 999_999, page })).toBe('block at 3, 4; focus 77; added')
  expect(await drop({})).toBe('cancelled')
  succeeds = false
  // A failed replacement is silent and doesn't fall back to the page.
  expect(await drop({ target, page })).toBe('')
  expect(await drop({ page })).toBe('block at 3, 4')
  scene.setMode('Video')
  expect(await drop({ page })).toBe('overlay at 3, 4')
  meanwhile = openPage
  // An attempt to place the asset would have left "overlay at 3, 4", so the empty list shows that
  // none was made.
  expect(await drop({ page })).toBe('')
  engine.dispose()
  vi.restoreAllMocks()
})
