import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { announce } from 'renderer/interface'
import type { WorkUnderWay } from '../sessions/WorkUnderWay'

/** Lets the person cut the picture of a photo editor out. The tool comes when the editor is there already. */
export function offerBackgroundRemoval(trelvo: TrelvoEditorSDK, underWay: WorkUnderWay): () => void {
  let isWanted = true
  const onRun = (run: Promise<boolean>) => {
    void underWay.add('generating', run)
    announce('Removing the background…')
    // The plugin shows what has failed.
    run.then((isDone) => isDone && announce('Background removed')).catch(() => {})
  }
  const add = async () => {
    const { BackgroundRemovalPlugin } = await import('ai-plugins/background-removal')
    if (!isWanted) return
    await trelvo.addPlugin(BackgroundRemovalPlugin({ onRun }))
    trelvo.ui.insertOrderComponent(
      { in: 'zv.zelvan.dock', after: { key: 'zv.zelvan.effects' } },
      '@zelvan/plugin-background-removal-web.dock',
    )
  }
  add().catch((error) => console.error('[brisel] background removal is not available', error))
  return () => {
    isWanted = false
  }
}
