import type { AnswerOf, Channel, PayloadOf } from 'renderer/bridge'
import type { Host } from '../Host'
import type { WindowTask } from '../line/messages'

export interface ChannelContext {
  readonly host: Host
  /** Has the window that sent the request do what only a page can do. */
  ask<Result>(task: WindowTask): Promise<Result>
}

/**
 * How the host answers these channels. A handler takes its place in the order of changes before it first waits for anything
 * else, so that changes happen in the order in which they were asked for.
 */
export type Handlers<Names extends Channel> = {
  readonly [Name in Names]: (
    payload: PayloadOf<Name>,
    context: ChannelContext,
  ) => AnswerOf<Name> | Promise<AnswerOf<Name>>
}
