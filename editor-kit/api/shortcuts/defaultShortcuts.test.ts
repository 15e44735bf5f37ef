/*
 * Checks the default table against the text-editing predicates, using a real engine with a
 * selected text block. Whatever taken returns could win over typing, because a rule of the focused
 * scope keeps a text-editing key unless the key also navigates.
 */
import { startEngine } from 'platform/engine-module/testing/startEngine'
import { expect, test } from 'vitest'
import { BlockAPI } from '../block/BlockAPI'
import { EditorAPI } from '../editor/EditorAPI'
import { SceneAPI } from '../scene/SceneAPI'
import { defaultShortcuts } from './defaultShortcuts'
import { isNavigationEditingCombo, isTextEditingCombo } from './textEditing'

test('while a text is written on the canvas, no shortcut there takes a key that types', async () => {
  const { native } = await startEngine()
  const [block, scene, editor] = [new BlockAPI(native), new SceneAPI(native), new EditorAPI(native)]
  scene.create('Free', { page: { size: 100 } })
  const text = block.create('text')
  block.appendChild(scene.getPages()[0]!, text)
  block.select(text)
  const taken = (mode: string) => {
    editor.setEditMode(mode)
    const context = { engine: { block, editor, actions: { run: async () => undefined } } }
    return defaultShortcuts
      .filter(({ keys, scope }) => scope?.includes('zv.zelvan.scope.canvas') && isTextEditingCombo(String(keys)))
      .filter(({ keys, when }) => !isNavigationEditingCombo(String(keys)) && (!when || when(context)))
      .map(({ keys }) => keys)
  }
  // The same block stays the subject in both modes, so the conditions alone must make these six
  // give way in Text mode.
  expect(taken('Transform')).toEqual(['Mod+a', 'Enter', 'Escape', 'Mod+c', 'Mod+x', 'Mod+v'])
  expect(taken('Text')).toEqual([])
})
