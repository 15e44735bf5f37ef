/*
 * Picks one text to show: a request's error before a session's failed save, and that before a
 * lasting fault of the workspace. Dismissing clears the first two at their source, while a fault
 * is only remembered as read.
 */
import { useState } from 'react'
import { ErrorLine } from 'renderer/interface'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

/** What the last request came to, what keeps a design from being saved, or everything. */
export function LatestFailure() {
  const { requests, navigation, workspace } = useStudio()
  const error = useWatched(requests.error)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  const { storingFault, damage } = useWatched(workspace.snapshot) ?? {}
  const [read, setRead] = useState<readonly string[]>([])
  const faults = [storingFault, damage].filter((each) => !!each) as string[]
  // A fault that has gone leaves the read list, so it shows again should it return. The filtered
  // list passes this check, which ends the extra render.
  if (!read.every((each) => faults.includes(each))) setRead(read.filter((each) => faults.includes(each)))
  const fault = faults.find((each) => !read.includes(each))
  // Sessions are read directly below; watching the version is what redraws this when they change.
  useWatched(workspace.sessionsVersion)
  const shown = inWorkspace ? workspace.session : undefined
  const session = shown?.saveError ? shown : workspace.leftUnsaved
  const text = error || session?.saveError || fault
  if (!text) return null
  const dismiss = () => {
    if (text === fault) return setRead([...read, text])
    requests.error.set('')
    if (!session) return
    workspace.sessions.forgetSaveError(session)
    workspace.touch()
  }
  return <ErrorLine text={text} onDismiss={dismiss} />
}
