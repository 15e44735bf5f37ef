/*
 * Runs the engine module in Node for tests and turns its answers into plain values. `startEngine`
 * gives the engine twice: `native` answers with wrappers that the caller has to delete, while
 * `run` passes each answer through `take`, which unwraps and deletes it. Operations that end in a
 * callback go through `later` or `exportPicture`, which make promises of them.
 */
import { toNativeExportOptions } from 'editor-kit/api'
import type {
  ByteResult,
  Completion,
  NativeEngine,
  NativeExportOptions,
  NativeResult,
  NativeVector,
} from 'editor-kit/module'
import { createEngineModule, undeletedAnswers } from '..'
import { List, Result } from '../native/Result'

/** What is left of an answer when its forms are taken away. */
type Value<Answer> =
  Answer extends NativeResult<infer Content>
    ? Value<Content>
    : Answer extends NativeVector<infer Element>
      ? Element[]
      : Answer

export type PlainEngine = {
  readonly [Name in keyof NativeEngine]: NativeEngine[Name] extends (...parameters: infer Parameters) => infer Answer
    ? (...parameters: Parameters) => Value<Answer>
    : never
}

export interface TestEngine {
  readonly native: NativeEngine
  /** Every operation with its bare value; a refusal throws its sentence. */
  readonly run: PlainEngine
  undeleted(): Readonly<Record<string, number>>
}

/** An engine in Node, without a host library around it. */
export async function startEngine(): Promise<TestEngine> {
  // Pages have 64 KiB, so memory grows from 1 MiB to at most 64 MiB. The byte limit passed below
  // is the same 1024 pages and has to change with this one.
  const memory = new WebAssembly.Memory({ initial: 16, maximum: 1024 })
  const module = await createEngineModule({
    locateFile: (name) => name,
    print: () => {},
    printErr: () => {},
    wasmMemory: memory,
    wasmMemoryMaximumBytes: 1024 * 65_536,
    wasmImports: {},
  })
  const native = take(module.createEngine('!canvas', 'none')) as NativeEngine
  // Any name reads as a function, and an unknown one fails only when called. Even `then` does, so
  // a promise resolved with `run` itself would take it for a thenable; here it travels inside an
  // object.
  const run = new Proxy(native, {
    get:
      (_, name: keyof NativeEngine) =>
      (...parameters: never[]) =>
        take((native[name] as (...parameters: never[]) => unknown)(...parameters)),
  }) as unknown as PlainEngine
  return { native, run, undeleted: () => undeletedAnswers(native) }
}

/**
 * Unwraps from the outside in: a valid result around a list of 3 ids gives an array of 3 ids, with
 * both wrappers deleted. Elements of a list are not unwrapped further.
 */
function take(answer: unknown): unknown {
  if (answer instanceof Result) {
    if (answer.isValid()) {
      const value = answer.value()
      answer.delete()
      return take(value)
    }
    const error = answer.error()
    // The sentence is read before the deletes, since the error and its result are separate handles
    // and both are gone by the time of the throw.
    const message = error.publicMessage()
    error.delete()
    answer.delete()
    throw new Error(message)
  }
  if (!(answer instanceof List)) return answer
  const elements = Array.from({ length: answer.size() }, (_, index) => answer.get(index))
  answer.delete()
  return elements
}

/** The value with which an operation ends. */
export const later = <Content>(start: (done: Completion<Content>) => unknown): Promise<Value<Content>> =>
  new Promise((resolve, reject) => {
    start((result) => {
      // A refusal makes `take` throw inside the engine's callback; caught here, it rejects the
      // promise instead of leaving it pending.
      try {
        resolve(take(result) as Value<Content>)
      } catch (error) {
        reject(error)
      }
    })
  })

/** Runs a command as the page does on every event. Gives what it answered at once. */
export function send({ native }: TestEngine, command: string, parameters?: unknown): unknown {
  const internal = native.getInternalAPI()
  // Stays undefined when the command is refused or answers only after the call has returned;
  // neither throws.
  let value: unknown
  internal
    .ozmExecute(command, parameters, (answer) => {
      if (answer.isValid()) value = answer.value()
      answer.delete()
    })
    .delete()
  internal.delete()
  return value
}

/** As the API sends them when a caller gives none. */
export const exportOptions = toNativeExportOptions({})

export const exportPicture = (
  native: NativeEngine,
  block: number,
  type = 'image/png',
  options: Partial<NativeExportOptions> = {},
): Promise<Uint8Array> =>
  new Promise((resolve, reject) => {
    const done = (result: ByteResult) => {
      if (result instanceof Uint8Array) return resolve(result)
      reject(new Error(result.error.publicMessage()))
      result.error.delete()
    }
    // The given options come last, so each replaces its default and the others stay.
    native.exportToBuffer(block, type, undefined, done, { ...exportOptions, ...options })
  })

export const saveScene = ({ native, run }: TestEngine): Promise<string> =>
  later<string>((done) =>
    native.saveSceneToString(run.findByType('scene')[0]!, done, { resourceSchemesAllowed: ['bundle'] }),
  )

export const loadScene = ({ native }: TestEngine, text: string): Promise<number> =>
  later<number>((done) => native.loadSceneFromString(text, done, false, false))
