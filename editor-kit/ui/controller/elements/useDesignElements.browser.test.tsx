/*
 * Renders the hook's list with a working facade and engine, and follows it while text blocks are
 * added, destroyed and brought back by undo. Each element becomes a paragraph holding the last
 * part of its type, and the test counts those that read 'text'.
 */
import { ConfigurationStore, type EditorConfiguration, EngineStore } from 'editor-kit/ui/stores'
import { sharedEngine, showPart } from 'editor-kit/ui/testing'
import { createTranslator } from 'editor-kit/ui/translations'
import { expect, test, vi } from 'vitest'
import { EngineFacade } from '../EngineFacade'
import { useDesignElements } from './useDesignElements'

function Elements() {
  return useDesignElements().map(({ id, type }) => <p key={id}>{type.split('/').at(-1)}</p>)
}

test('what the design is made of is known as it comes and goes', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await sharedEngine()
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const configuration = { logger: () => {}, ui: {} } as unknown as EditorConfiguration
  const facade = new EngineFacade(engine, {
    configuration,
    i18n: await createTranslator(),
    configurationStore: new ConfigurationStore(configuration),
    engineStore: new EngineStore(),
  })
  const { target } = await showPart(<Elements />, {
    engine,
    facade: {
      roles: facade.roles,
      // Wrapped in arrow functions so that the facade stays the receiver, although the hook calls
      // them on this plain object.
      getAllDesignElements: () => facade.getAllDesignElements(),
      getDesignElementLifecycleEmitter: () => facade.getDesignElementLifecycleEmitter(),
      getUIEventEmitter: () => facade.getUIEventEmitter(),
    },
  })
  const listed = () => [...target.querySelectorAll('p')].filter(({ textContent }) => textContent === 'text').length
  const texts = [block.create('text'), block.create('text')]
  for (const text of texts) block.appendChild(page, text)
  // The hook reads its list asynchronously after an event, so the count is polled.
  await expect.poll(listed).toBe(2)
  // Closes a step with both texts in place, which gives the undo below a state to return to.
  engine.editor.addUndoStep()
  block.destroy(texts[0]!)
  await expect.poll(listed).toBe(1)
  engine.editor.addUndoStep()
  engine.editor.undo()
  await expect.poll(listed).toBe(2)
  facade.dispose()
})
