/*
 * Connects a named internal stream to the channel behind it and reshapes events into the form its
 * listeners expect. Three of the streams share the lifecycle channel and differ only in the kind
 * they let through.
 */
import type { InternalEvents } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

/** Listens to one of the internal event streams. */
export function listenInternally<Name extends keyof InternalEvents>(
  { events }: Engine,
  name: Name,
  callback: (event: InternalEvents[Name]) => void,
): () => void {
  const tell = callback as (event: unknown) => void
  const lifecycle = (kind: string) =>
    events.lifecycle.listen((batch) => {
      for (const event of batch) if (event.kind === kind) tell({ entity: event.entity, typeName: event.typeName })
    })
  switch (name) {
    case 'NotificationEvent':
      return events.notices.listen((batch) => {
        // The type goes out as its position in this list, so a warning is 1.
        for (const { type, i18n } of batch) tell({ type: ['Information', 'Warning', 'Error'].indexOf(type), i18n })
      })
    case 'HistoryUpdatedEvent':
      // One empty event per batch, whatever it held.
      return events.history.listen(() => tell({}))
    case 'DesignBlockAddedEvent':
      return lifecycle('Added')
    case 'DesignBlockRemovedEvent':
      return lifecycle('Removed')
    case 'DesignBlockUpdatedEvent':
      return lifecycle('Updated')
    default:
      throw new Failure(`There is no event stream "${name}".`)
  }
}
