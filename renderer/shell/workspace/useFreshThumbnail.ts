import { useEffect } from 'react'
import { useStudio } from '../studio/StudioContext'
import type { WorkspaceView } from './workspaceView'

const settlingTime = 400

/** The picture of the shown document in lists follows its changes, once they have settled. */
export function useFreshThumbnail({ snapshot, shown, session }: WorkspaceView): void {
  const { saving } = useStudio()
  const { ready, dirty, handle } = session
  const summary = snapshot.documents.find(({ id }) => id === shown.id)
  const pictured = summary?.workingTabId === shown.workingTabId && summary?.thumbnailRevision === shown.revision
  const tabPictured = summary?.tabs?.find(({ id }) => id === shown.workingTabId)?.thumbnailRevision === shown.revision
  const due =
    !!shown.scene && ready && !dirty && !session.saving && !snapshot.busy && !!handle && !pictured && !tabPictured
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
