import { useEffect } from 'react'
import { useStudio } from '../studio/StudioContext'
import type { WorkspaceView } from './workspaceView'

const settlingTime = 400

/** The picture of the shown document in lists follows its changes, once they have settled. */
export function useFreshThumbnail({ snapshot, shown, session }: WorkspaceView): void {
  const { saving, workspace } = useStudio()
  const { ready, dirty, handle } = session
  const isAtRest = ready && !dirty && !session.saving && !snapshot.busy
  const due = !!shown.scene && isAtRest && !!handle && !workspace.isPictured(shown)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a push that changes none of these must not put the picture off
  useEffect(() => {
    if (!due || !handle) return
    let current = true
    const timer = setTimeout(async () => {
      try {
        const thumbnail = await handle.thumbnail()
        if (current) await saving.storeThumbnail(shown, thumbnail)
      } catch {
        // The next change brings another one.
      }
    }, settlingTime)
    return () => {
      current = false
      clearTimeout(timer)
    }
  }, [due, shown.id, shown.workingTabId, shown.revision])
}
