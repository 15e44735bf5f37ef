import type { BlockEvent, BlockId } from 'editor-kit/module'
import { any, array } from 'superstruct'
import { vectorToArray } from '../frame/answers'
import { guardCallback } from '../frame/callbacks'
import { checkArgument } from '../frame/checkArgument'
import { EngineAPI, type Unsubscribe } from '../frame/methods/EngineAPI'

/** Tells what happened to blocks: one batch of events after each engine update. */
export class EventAPI extends EngineAPI {
  /** No blocks: every block. */
  readonly subscribe = (blocks: readonly BlockId[], callback: (events: BlockEvent[]) => void): Unsubscribe => {
    checkArgument('blocks', blocks, array(any()))
    const tell = guardCallback(callback)
    return this.unsubscriber(this.engine.subscribe(blocks, (events) => tell(vectorToArray(events))))
  }
}
