/*
 * Turns the audio tracks of a clip's video into audio blocks on the page. `separateAudio` calls
 * `createSoundClips` and translates its count into an undo step, a notice that there was no sound,
 * or an error message.
 */
import { messageOf } from 'basics/words'
import type { BlockId } from 'editor-kit/module'
import { findVideoFill, getAbsoluteTimeRange } from 'editor-kit/ui/clips'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import type { ClipContextMenuValue } from 'editor-kit/ui/timeline'

const fallbackName = 'fallback-name'

interface Separation extends Pick<ClipContextMenuValue, 'block' | 'clipType'> {
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
}

/** Gives a video's sounds clips of their own, and tells the person what came of it. */
export async function separateAudio({ trelvo, facade, ...clip }: Separation): Promise<void> {
  try {
    // A count of 0 means that nothing was changed, hence no undo step.
    const count = await createSoundClips(facade, clip)
    if (count > 0) facade.engine.editor.addUndoStep()
    else trelvo.ui.showNotification({ message: 'notification.separateAudio.noAudio', duration: 'short' })
  } catch (error) {
    facade.log(messageOf(error), 'Error')
    const message = trelvo.i18n.localizedEngineErrorMessage(error)?.message ?? 'error.separateAudio'
    trelvo.ui.showNotification({ type: 'error', message })
  }
}

async function createSoundClips(
  { engine }: EngineFacade,
  { block: clip, clipType }: Pick<Separation, 'block' | 'clipType'>,
): Promise<number> {
  const { block, scene } = engine
  const video = findVideoFill(engine, clip)
  if (video === undefined) return 0
  // The tracks can be counted reliably only after the load. A failed load rejects and ends in the
  // caller's error message.
  await block.forceLoadAVResource(video)
  // Both may have gone meanwhile.
  const page = scene.getCurrentPage()
  if (page === null || !block.isValid(video) || block.getAudioTrackCountFromVideo(video) === 0) return 0
  const start = getAbsoluteTimeRange(engine, clip).start
  // An overlay may sit inside groups, so its place is that of its ancestor directly on the page.
  // If that isn't found, -1 becomes 0.
  const index = clipType === 'clip' ? 0 : Math.max(0, block.getChildren(page).indexOf(topmostBelow(page, clip)))
  const sounds = block.createAudiosFromVideo(video, { keepTrimSettings: true, muteOriginalVideo: true })
  const name =
    block.getName(clip) || (block.hasMetadata(clip, fallbackName) ? block.getMetadata(clip, fallbackName) : '')
  for (const [order, sound] of sounds.entries()) {
    // The name is emptied and the derived one kept as metadata, numbered if there are several:
    // `Intro 1`, `Intro 2`.
    block.setName(sound, '')
    if (name) block.setMetadata(sound, fallbackName, sounds.length > 1 ? `${name} ${order + 1}` : name)
    // The index stays the same, so each sound pushes the previous one up. For an overlay at index
    // 3, two sounds end as second, first, overlay at 3, 4 and 5.
    block.insertChild(page, sound, index)
    block.setTimeOffset(sound, start)
  }
  return sounds.length

  function topmostBelow(root: BlockId, id: BlockId): BlockId {
    const parent = block.getParent(id)
    return parent === null || parent === root ? id : topmostBelow(root, parent)
  }
}
