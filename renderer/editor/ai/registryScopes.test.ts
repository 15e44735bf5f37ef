/*
 * Checks that two scopes in one window get registries of their own, while plugins start, while
 * components are drawn and when callbacks are registered for a result. Both tests go through the
 * properties that `createRegistryScope` defines at the window, so they share that state.
 */
import { ActionRegistry, CallbacksRegistry } from 'ai-plugins/core'
import { expect, test } from 'vitest'
import {
  claimBlocks,
  createRegistryScope,
  type RegistryScope,
  runInRegistryScope,
  scopeUiRegistrations,
  showRegistryScope,
} from './registryScopes'

type Ui = Parameters<typeof scopeUiRegistrations>[0]

test('editors of one window keep their AI apart', async () => {
  const [first, second] = [createRegistryScope(), createRegistryScope()]
  const drawn: (() => void)[] = []
  const ui = {
    registerComponent: (_: string, render: () => void) => drawn.push(render),
    registerPanel() {},
  } as unknown as Ui
  let seen: unknown
  const start = (scope: RegistryScope) =>
    runInRegistryScope(scope, () =>
      scopeUiRegistrations(ui, scope, async () => {
        const own = ActionRegistry.get()
        // Gives the other start a chance to run in between. The starts wait for each other, so the
        // registry must still be the same.
        await Promise.resolve()
        expect(ActionRegistry.get()).toBe(own)
        ui.registerComponent('menu', () => {
          seen = ActionRegistry.get()
        })
        return own
      }),
    )
  const [ofFirst, ofSecond] = await Promise.all([start(first), start(second)])
  expect(ofFirst).not.toBe(ofSecond)
  showRegistryScope(second)
  expect(ActionRegistry.get()).toBe(ofSecond)
  // The first editor's component is drawn while the second is on screen.
  drawn[0]!()
  expect(seen).toBe(ofFirst)
})

test('what can be done with a result is known in the editor that asked for it', () => {
  const [asking, other] = [createRegistryScope(), createRegistryScope()]
  const block = 7
  showRegistryScope(asking)
  const release = claimBlocks(asking, [block])
  showRegistryScope(other)
  const applyCallbacks = { onBefore() {}, onAfter() {}, onCancel() {}, onApply() {} }
  CallbacksRegistry.get().register(block, { applyCallbacks })
  expect(CallbacksRegistry.get().get(block)).toEqual({})
  showRegistryScope(asking)
  expect(CallbacksRegistry.get().get(block)).toEqual({ applyCallbacks })
  // `register` has used up the claim, so nothing is left to release.
  release()
})
