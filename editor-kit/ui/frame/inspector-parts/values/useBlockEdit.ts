import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useUIEventEmit } from '../../interface-events'
import { captureIfValid, useRecordedEdit } from '../../recorded-edits'

/**
 * A gesture on properties of a block, which becomes one undo step named by `event`. `read` gives the properties by their paths.
 */
export function useBlockEdit(
  engine: TrelvoEngine,
  block: BlockId,
  event: string,
  read: () => Readonly<Record<string, unknown>>,
) {
  const emit = useUIEventEmit()
  return useRecordedEdit(engine, {
    capture: () =>
      captureIfValid(engine, [block], () =>
        Object.fromEntries(Object.entries(read()).map(([path, value]) => [`${block}:${path}`, value])),
      ),
    record: () => emit(event),
  })
}
