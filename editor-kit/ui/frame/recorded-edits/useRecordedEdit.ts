import type { TrelvoEngine } from 'editor-kit/engine'
import { EditorContext } from 'editor-kit/ui/editor-context'
import { useContext, useEffect, useInsertionEffect, useMemo, useRef } from 'react'
import { RecordedEdit, type RecordedEditOptions } from './EngineEdits'

/**
 * The one way in which controls change the design: all writes of a gesture, from the first until `end`, make one undo step, and
 * none when nothing has changed.
 */
export function useRecordedEdit(
  engine: TrelvoEngine,
  options: RecordedEditOptions,
): Pick<RecordedEdit, 'write' | 'end'> {
  const history = useContext(EditorContext)?.facade?.getUndoManager?.()
  const latest = useRef(options)
  useInsertionEffect(() => {
    latest.current = options
  })
  const edit = useMemo(() => new RecordedEdit(engine, history, () => latest.current), [engine, history])
  // A control that goes in the middle of a gesture leaves its step behind.
  useEffect(() => edit.end, [edit])
  return edit
}
