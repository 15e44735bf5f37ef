import { dequal } from 'dequal'
import { lateChangesOf } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** Says how much is done, from 0 to 1. Answers whether anybody still waits for the rest. */
export type Report = (share: number) => boolean

interface FillProcessor<Result> {
  readonly processFill: (report: Report) => Promise<Result | undefined>
  /** Writes the result into the fill. */
  readonly commitProcessing: (result: Result) => void
}

interface ProcessingPlugin {
  readonly pluginId: string
  readonly version: string
}

/** The picture of a block, and where it lies. */
export function readFill({ engine: { block } }: EditorObject, blockId: BlockId) {
  if (!block.hasFill(blockId)) throw new Error('Block does not support fill')
  const fillId = block.getFill(blockId)
  return {
    initialSourceSet: block.getSourceSet(fillId, 'fill/image/sourceSet'),
    initialImageFileURI: block.getString(fillId, 'fill/image/imageFileURI'),
    initialPreviewFileURI: block.getString(fillId, 'fill/image/previewFileURI'),
    blockId,
    fillId,
  }
}

const pictureIn = ({ initialSourceSet, initialImageFileURI }: ReturnType<typeof readFill>) => [
  initialSourceSet,
  initialImageFileURI,
]

/** Whether a run of this plugin works on the block. */
export function isProcessing({ engine }: EditorObject, pluginId: string, id: BlockId): boolean {
  const standIn = lateChangesOf(engine).proposalFor(id)
  return standIn !== null && engine.block.hasMetadata(standIn, pluginId)
}

/**
 * Makes a block's picture another one, as a step of its own. Until then the design has nothing of it: something stands in for the block,
 * and an undo ends that and the run. So does whoever exchanges the picture meanwhile. A block that is deleted gets its new picture when it
 * comes back. Answers whether it has it by the end of the run.
 */
export async function runFillProcessing<Result>(
  block: BlockId,
  trelvo: EditorObject,
  { processFill, commitProcessing }: FillProcessor<Result>,
  { pluginId, version }: ProcessingPlugin,
): Promise<boolean> {
  const { engine, ui } = trelvo
  const { block: blocks, event } = engine
  const changes = lateChangesOf(engine)
  const record = readFill(trelvo, block)
  const write = (id: BlockId, status: 'PROCESSING' | 'PROCESSED') =>
    blocks.setMetadata(id, pluginId, JSON.stringify({ ...record, version, status }))

  const [standIn] = changes.propose([block])
  if (standIn === undefined) return false
  write(standIn, 'PROCESSING')
  blocks.setState(standIn, { type: 'Pending', progress: 0 })
  let isEnded = false
  /** A run may outlast its editor. */
  const isGoingOn = () => !isEnded && 'block' in engine && changes.isOpen(standIn)
  const isSame = () =>
    blocks.getFill(block) === record.fillId && dequal(pictureIn(readFill(trelvo, block)), pictureIn(record))
  const isWanted = () => isGoingOn() && (!blocks.isValid(block) || isSame())
  const end = () => {
    if (!isEnded && 'block' in engine) changes.withdraw([standIn])
    isEnded = true
  }
  const endWatching = event.subscribe([block, record.fillId], () => {
    if (!isWanted()) end()
  })
  const isBack = () =>
    new Promise<void>((resolve) => {
      const stopWaiting = event.subscribe([block], () => {
        if (!blocks.isValid(block)) return
        stopWaiting()
        resolve()
      })
    })
  const accept = (result: Result): boolean => {
    const isDue = isWanted()
    end()
    if (!isDue) return false
    commitProcessing(result)
    write(block, 'PROCESSED')
    changes.addStepOf([block])
    return true
  }
  let isLate = false
  try {
    const result = await processFill((progress) => {
      if (isWanted()) blocks.setState(standIn, { type: 'Pending', progress })
      return isWanted()
    })
    if (result === undefined || !isGoingOn()) return false
    if (blocks.isValid(block)) return accept(result)
    isLate = true
    void isBack().then(() => accept(result))
    return false
  } catch (error) {
    if (!isWanted()) return false
    console.error(error)
    const message = error instanceof Error ? error.message : ''
    if (!message) return false
    ui.showNotification({
      type: 'error',
      message: message === 'signal timed out' ? 'Processing canceled due to timeout' : message,
    })
    return false
  } finally {
    if ('block' in engine) endWatching()
    if (!isLate) end()
  }
}
