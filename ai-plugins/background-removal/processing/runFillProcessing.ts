import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { FillProcessingStateStore, ProcessedFill } from './FillProcessingStateStore'

interface FillProcessor<Result> {
  readonly processFill: (record: ProcessedFill) => Promise<Result | undefined>
  /** Writes the result into the fill. */
  readonly commitProcessing: (result: Result, record: ProcessedFill) => void
}

/**
 * Makes a block's picture another one. The person may go on meanwhile: a result for a picture that has been exchanged, undone or
 * deleted is dropped, and so is a failure.
 */
export async function runFillProcessing<Result>(
  block: BlockId,
  { engine, ui }: EditorObject,
  store: FillProcessingStateStore,
  { processFill, commitProcessing }: FillProcessor<Result>,
  version: string,
): Promise<void> {
  const { block: blocks, editor } = engine
  if (!blocks.hasFill(block)) throw new Error('Block does not support fill')
  const fillId = blocks.getFill(block)
  const record: ProcessedFill = { ...store.readPicture(fillId), version, blockId: block, fillId }
  const isStillWanted = () => store.get(block).status === 'PROCESSING' && store.isConsistent(block)

  const fail = (error: unknown) => {
    console.error(error)
    if (blocks.isValid(block)) {
      store.set(block, { ...record, status: 'ERROR' })
      store.recoverInitialImageData(block)
    }
    const message = error instanceof Error ? error.message : ''
    if (!message) return
    ui.showNotification({
      type: 'error',
      message: message === 'signal timed out' ? 'Processing canceled due to timeout' : message,
    })
  }

  try {
    blocks.setState(fillId, { type: 'Pending', progress: 0 })
    store.set(block, { ...record, status: 'PROCESSING' })
    let result: Result | undefined
    try {
      result = await processFill(record)
    } catch (error) {
      const isEditorOpen = 'block' in engine
      if (isEditorOpen && (isStillWanted() || !blocks.isValid(block))) fail(error)
      return
    }
    if (result === undefined || !isStillWanted()) return
    try {
      commitProcessing(result, record)
      store.set(block, { ...record, status: 'PROCESSED' })
      editor.addUndoStep()
    } catch (error) {
      fail(error)
    }
  } finally {
    if (store.isThere(fillId)) blocks.setState(fillId, { type: 'Ready' })
  }
}
