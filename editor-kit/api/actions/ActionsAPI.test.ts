/*
 * Runs actions through `ActionsAPI` and straight through the native engine, to show that both ways
 * reach the same registry but hand over arguments differently. Each test starts an engine of its
 * own, so registrations and disposal do not carry over.
 */
import { startEngine } from 'platform/engine-module/testing/startEngine'
import { expect, test } from 'vitest'
import { ActionsAPI } from './ActionsAPI'

async function start() {
  const { native } = await startEngine()
  // This goes past `ActionsAPI.run`, so an action gets its arguments parsed from JSON even though
  // it was registered here.
  const runInEngine = (id: string, json: string) =>
    new Promise((resolve, reject) => native.actionsRun(id, json, resolve, (message) => reject(new Error(message))))
  return { actions: new ActionsAPI(native), native, runInEngine }
}

test('an action gets its arguments as they are from here, and through JSON from the engine', async () => {
  const { actions, runInEngine } = await start()
  const echo = (...given: unknown[]) => (given.length > 0 ? { given } : undefined)
  actions.register('echo', echo)
  const event = new Event('click')
  expect(await actions.run('echo', event)).toEqual({ given: [event] })
  expect(actions.get('echo')).toBe(echo)
  expect(actions.get('nobody')).toBeUndefined()

  expect(await runInEngine('echo', '[1, {"a": null}]')).toBe('{"given":[1,{"a":null}]}')
  expect(await runInEngine('echo', '"alone"')).toBe('{"given":["alone"]}')
  // Text that is no JSON gives no arguments, so `echo` returns undefined, which is sent as `null`.
  expect(await runInEngine('echo', 'no JSON')).toBe('null')

  actions.register('fails', () => {
    throw 'a text'
  })
  await expect(actions.run('fails')).rejects.toThrow(new Error('a text'))
  await expect(runInEngine('fails', '[]')).rejects.toThrow('a text')
})

test('an action can call the one whose place it takes', async () => {
  const { actions } = await start()
  const original = actions.get('video.decode.checkSupport')
  expect(original).toBeDefined()
  // `original` holds the engine's action itself rather than its id, so calling it from the
  // override does not call the override again.
  actions.register('video.decode.checkSupport', async () => ({ original: await original?.() }))
  expect(await actions.run('video.decode.checkSupport')).toEqual({ original: expect.any(Boolean) })
  actions.register('another name', original as () => unknown)
  expect(await actions.run('another name')).toEqual(expect.any(Boolean))
})

test('what still runs when the engine goes ends then', async () => {
  const { actions } = await start()
  actions.register('endless', () => new Promise(() => {}))
  const pending = actions.run('endless')
  // The run has to be pending before this line: `dispose` rejects the runs that have begun, and
  // later ones are refused at once.
  actions.dispose()
  await expect(pending).rejects.toThrow('Engine has been disposed.')
  await expect(actions.run('endless')).rejects.toThrow('Engine has been disposed.')
})
