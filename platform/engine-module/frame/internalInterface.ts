/*
 * Builds the internal interface, which runs commands, reads a few values and opens event streams.
 * Results are wrapped by `answers`, and the interface and event handles are tallied because the
 * caller has to give them back.
 */
import type { InternalInterface } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { owed } from '../native/Result'
import { listenInternally } from './internalEvents'

/** Commands by name, a few reads and the event streams: the way of canvas input, the camera and the editor's facade. */
export function internalInterface(engine: Engine): InternalInterface {
  const { answers, blocks, commands } = engine
  return {
    ozmExecute: (command, parameters, done) => {
      // `done` hears how the command went; the returned answer tells only whether the name exists.
      // A known command that fails is thus invalid in the first and valid in the second.
      done(answers.answer('ozmExecute', () => commands.run(command, parameters)))
      return answers.answer('ozmExecute', () => commands.check(command))
    },
    getSelectedText: () => answers.answer('getSelectedText', () => engine.typing.selectedText),
    // For other components the answer is false without looking the block up.
    hasComponent: (id, component) =>
      answers.answer('hasComponent', () => component === cameraComponent && blocks.need(id).type.name === 'camera'),
    getValue: (id, component, property) =>
      answers.answer('getValue', () => {
        const block = blocks.need(id)
        if (component !== cameraComponent || block.type.name !== 'camera' || property !== 'zoomLevel')
          throw new Failure(`There is no value "${property}" in "${component}" of this block.`)
        return engine.zoomPerUnit
      }),
    setErrorCallback: (callback, enabled) => {
      // Holds one callback at a time: a new one replaces the last, and disabling puts in one that
      // does nothing.
      engine.onFatalError = enabled ? (failure) => callback(answers.error('setErrorCallback', failure)) : () => {}
    },
    subscribeToEvent: (name, callback) => {
      // Comes before the tally, so an unknown name throws without leaving a handle counted.
      const end = listenInternally(engine, name, callback)
      return { ...owed(answers.tally(name, 'event handle')), dispose: end }
    },
    ...owed(answers.tally('getInternalAPI', 'interface')),
  }
}

const cameraComponent = 'ozm/designblocks/Camera'
