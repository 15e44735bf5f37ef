import type { CanvasKit } from 'canvaskit-wasm'
import type { NativeEngine, NativeResult } from 'editor-kit/module'
import { Engine } from './Engine'
import { coreOperations } from './frame/coreOperations'
import type { Host } from './module/Host'

/** The native face of an engine, put together from what each folder offers. */
export function createNativeEngine(kit: CanvasKit, host: Host): NativeResult<NativeEngine> {
  const engine = new Engine(kit, host)
  const operations = { ...coreOperations(engine) }
  // A prototype is looked up faster than an object with some seven hundred own members.
  return engine.answers.valid('createEngine', Object.create(operations) as NativeEngine)
}
