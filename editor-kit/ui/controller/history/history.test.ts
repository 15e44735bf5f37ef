/*
 * Runs the event emitter, the undo manager and the role manager against a real engine, which is
 * made anew with one page for each test and disposed of afterwards. Listeners write what they hear
 * into one list, so that the expectations check order as well as content. The engine reports
 * history and role changes with `editor._update()`, so the tests call it where such news has to
 * arrive.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { HistoryEvents, InterfaceEvents } from 'editor-kit/ui/editor-context'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { BatchedEventEmitter } from '../events/BatchedEventEmitter'
import { RoleManager } from './RoleManager'
import { UndoManager } from './UndoManager'

let engine: TrelvoEngine
let page: number

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
})
afterEach(() => engine.dispose())

test('events wait while they are held, and come as one list where that is asked for', () => {
  const events = new BatchedEventEmitter<string, number>('test')
  const heard: unknown[] = []
  events.addGlobalListener((list) => void heard.push(list.map(({ event }) => event).join()))
  const stop = events.on('b', ({ options }) => void heard.push(options))
  events.emit('a').emit('b', 2)
  // For one event, the listener of that event is heard before the global one, hence 2 ahead of
  // 'b'.
  expect(heard).toEqual(['a', 2, 'b'])

  heard.length = 0
  stop()
  events.enableBatching({ batchSize: 2 })
  events.emit('a')
  expect(heard).toEqual([])
  events.emit('b')
  expect(heard).toEqual(['a', 'b'])
  events.enableBatching({ conflateBatching: true })
  events.emit('a').emit('b').emit('c')
  events.flush()
  events.flush()
  // Conflated events arrive as one list, and the second flush adds nothing as nothing is waiting.
  expect(heard).toEqual(['a', 'b', 'a,b,c'])
})

test('what a person does is a step, and a preview has steps of its own', () => {
  const { block, editor } = engine
  const ui: InterfaceEvents = new BatchedEventEmitter('ui')
  const states: HistoryEvents = new BatchedEventEmitter('history-state')
  const undoManager = new UndoManager(engine, ui, states)
  const heard: string[] = []
  undoManager.onHistoryChange((change) => void heard.push(change))
  states.addGlobalListener((events) => void heard.push(...events.map(({ event }) => `restored by ${event}`)))
  const rename = (name: string, event: string) => {
    // The name has to change before the event, because the step records the state at that moment.
    block.setName(page, name)
    ui.emit(event)
  }
  // Empties the list, so each expectation sees only what came since the last one.
  const said = () => heard.splice(0).join()

  undoManager.reset()
  rename('first', 'action.block.rename')
  rename('second', 'action.block.rename')
  rename('second', 'element.group.change')
  expect(said()).toBe('reset,step,step')
  undoManager.undo()
  expect([block.getName(page), said()]).toEqual(['first', 'undo'])
  editor._update()
  expect(said()).toBe('restored by undo')
  undoManager.redo()
  // Nothing is left to redo here, so listeners are told of one redo only.
  undoManager.redo()
  expect([block.getName(page), said()]).toEqual(['second', 'redo'])

  undoManager.activatePreviewUndoStack()
  rename('tried', 'action.block.rename')
  expect(editor.canUndo()).toBe(true)
  undoManager.deactivatePreviewUndoStack()
  undoManager.deactivatePreviewUndoStack()
  // The first step is the one with which the preview's history begins; leaving twice resets once.
  expect(said()).toBe('step,reset,step,reset')
  undoManager.undo()
  expect(block.getName(page)).toBe('first')

  undoManager.dispose()
  ui.emit('action.block.rename')
  editor._update()
  // The 'undo' came before the disposal; the later event makes no step, and the restoration still
  // awaited is not announced.
  expect(said()).toBe('undo')
})

test('a preview ends when the engine takes a third role', () => {
  const { editor } = engine
  const roles = new RoleManager(editor)
  // A missing preview joins as nothing, which leaves two commas in a row.
  const now = () => [roles.regularRole, roles.previewRole, editor.getRole()].join()
  roles.setPreviewRole('Adopter')
  editor._update()
  expect(now()).toBe('Creator,Adopter,Adopter')
  editor.setRole('Viewer')
  editor._update()
  expect(now()).toBe('Viewer,,Viewer')
  roles.setPreviewRole('Adopter')
  // Two changes go before one update, and the manager then asks for the role itself, so the last
  // one stands.
  roles.setRegularRole('Creator')
  editor._update()
  expect(now()).toBe('Creator,,Creator')
  roles.dispose()
})
