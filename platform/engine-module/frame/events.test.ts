/*
 * Checks through a started engine that news waits for the update, arrives in a fixed order and
 * survives a failing listener, and that the internal interface answers commands and streams
 * events. Listeners push into plain arrays that are compared after `run.update()`. Two of the
 * tests end by asking `undeleted()` whether each native object handed out was given back.
 */
import { expect, test } from 'vitest'
import { List } from '../native/Result'
import { startEngine } from '../testing/startEngine'

test('callers hear of a change once an update, and never from within the call that caused it', async () => {
  const { native, run, undeleted } = await startEngine()
  const heard: string[] = []
  native.subscribeToActiveSceneChange(() => heard.push('scene'))
  native.subscribeToSelectionChange(() => heard.push(`selection ${run.findAllSelected()}`))
  native.subscribeToEditorState(() => heard.push(run.getEditMode()))
  native.subscribeToSettings(() => heard.push('settings'))
  // No ids, so this hears of all blocks.
  native.subscribe([], (events) => {
    const types = Array.from({ length: events.size() }, (_, index) => events.get(index).type)
    // Kinds are reduced to one each, so the expectations below show their order but not how many
    // events came.
    heard.push([...new Set(types)].join())
    expect(events).toBeInstanceOf(List)
    // The listener owns the list it is given; without this the check of `undeleted()` at the end
    // would fail.
    events.delete()
  })
  // Proves both halves of the promise: nothing is heard right after the change, and the update
  // then brings it. `splice` empties the array for the next call.
  const after = (change: () => void) => {
    change()
    expect(heard).toEqual([])
    run.update()
    return heard.splice(0)
  }

  let page = 0
  expect(
    after(() => {
      run.appendChild(run.createScene('Free'), (page = run.create('page')))
      run.setName(page, 'Page')
    }),
  ).toEqual(['scene', 'Created,Updated'])
  expect(
    after(() => {
      // The expected order is that of `Events.deliver`, not of these calls: blocks, selection,
      // editor state, settings. The selection is kept in the document block, whose changes are not
      // told as block updates.
      run.select(page)
      run.setEditMode('Crop', '')
      run.setSettingBool('grid/enabled', true)
      run.setPositionX(page, 5)
      run.setPositionX(page, 6)
    }),
  ).toEqual(['Updated', `selection ${page}`, 'Crop', 'settings'])
  // Setting what is there already is no change.
  expect(
    after(() => {
      run.setEditMode('Crop', '')
      run.setSettingBool('grid/enabled', true)
      run.setPositionX(page, 6)
    }),
  ).toEqual([])
  // Updates are announced before removals. Destroying the page also empties the selection and ends
  // the crop mode.
  expect(after(() => run.destroy(page))).toEqual(['Updated,Destroyed', 'selection ', 'Transform'])
  expect(undeleted()).toEqual({})
})

test('a listener that fails costs neither the others nor the update', async () => {
  const { native, run } = await startEngine()
  const heard: string[] = []
  // Registered first on purpose, so that the second listener is only reached if delivery goes on
  // after the exception.
  native.subscribeToSettings(() => {
    throw new Error('broken part')
  })
  native.subscribeToSettings(() => heard.push('settings'))
  run.setSettingBool('grid/enabled', true)
  expect(() => run.update()).not.toThrow()
  expect(heard).toEqual(['settings'])
  native.delete()
})

test('commands and event streams of the internal interface', async () => {
  const { native, run, undeleted } = await startEngine()
  const internal = native.getInternalAPI()
  const notices: string[] = []
  const updates: string[] = []
  const listening = [
    internal.subscribeToEvent('NotificationEvent', ({ i18n }) => notices.push(i18n)),
    internal.subscribeToEvent('DesignBlockUpdatedEvent', ({ typeName }) => updates.push(typeName)),
  ]
  // The callback runs before `ozmExecute` returns, so its outcome stands first and the returned
  // one second. Both results have to be deleted.
  const outcomes = (command: string, parameters: unknown) => {
    const valid: boolean[] = []
    const answer = internal.ozmExecute(command, parameters, (result) => {
      valid.push(result.isValid())
      result.delete()
    })
    valid.push(answer.isValid())
    answer.delete()
    return valid
  }

  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.addUndoStep()
  run.update()
  // Emptied in place, because the listener holds this very array. The append above can then no
  // longer satisfy the last expectation.
  updates.length = 0
  expect(outcomes('ozm/scene/changeLayout', [scene, 1, 20, true])).toEqual([true, true])
  expect(outcomes('ozm/no/such', {})).toEqual([false, false])
  expect(run.getSceneLayout(scene)).toBe('VerticalStack')
  // A step that moves the view takes it back with it.
  run.setZoomLevel(scene, 3)
  expect(outcomes('ozm/editor/history/createSnapshot', ['resize', true])).toEqual([true, true])
  run.undo()
  expect(run.getZoomLevel(scene)).toBe(1)
  // The notice of the undo also waits for an update.
  run.update()
  expect(notices).toEqual(['undo.resize'])
  // This name is announced only when a block's parent changes.
  expect(updates).toContain('ozm/scene/Parent')

  for (const handle of listening) {
    // `dispose` ends the listening, `delete` gives back the handle; both are needed.
    handle.dispose()
    handle.delete()
  }
  internal.delete()
  expect(undeleted()).toEqual({})
})
