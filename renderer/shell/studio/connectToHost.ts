import { hostEvents, hostMissingMessage, reportHardware } from 'renderer/bridge'
import { refuseBrokenExports } from 'renderer/editor'
import { hardwareInfo, leaveField, probeWebGl2 } from 'renderer/interface'
import { announceNews } from './announceNews'
import type { Studio } from './createStudio'

/** Takes the host's state and its events from now on. Gives what ends that. */
export function connectToHost(studio: Studio): () => void {
  const { requests, navigation, workspace, saving, keptEdits, opening, experiments } = studio
  const { runShowingError, invokeShowingError } = requests
  experiments.load()
  runShowingError(async () => {
    const snapshot = await invokeShowingError('snapshot')
    workspace.takeSnapshot(snapshot)
    await keptEdits.recover(snapshot)
    await refuseBrokenExports()
  })
  const endings = [
    hostEvents.subscribe((snapshot) => {
      const seen = workspace.session
      const { storingFault, documents } = workspace.snapshot.current ?? snapshot
      workspace.takeSnapshot(snapshot)
      // What an earlier window has left may have had no room until now, or no design, which is back from the trash.
      if ((storingFault || snapshot.documents.length > documents.length) && !snapshot.storingFault)
        runShowingError(() => keptEdits.recover(snapshot))
      // The agent leads the person to its new tab, and another window may close theirs, before that one is stored or pictured.
      if (seen && seen !== workspace.session) {
        void saving.pictureLeftTab(seen)
        saving.saveWhenLeaving(seen)
      }
      // Whoever reports is running again.
      requests.forget(hostMissingMessage)
      saving.saveOwed()
    }),
    hostEvents.onSaveBeforeClose(() => {
      leaveField(document.body)
      void saving.saveBeforeClosing()
    }),
    hostEvents.onOpenDesign((design) => runShowingError(() => opening.openDesign(design))),
    navigation.view.follow(experiments.load),
    announceNews(studio),
  ]
  // Opening a graphics context takes longer than drawing the start page.
  const probe = requestIdleCallback(() => reportHardware(hardwareInfo(probeWebGl2(), 'gpu' in navigator)))
  runShowingError(async () => {
    const latest = (await invokeShowingError('takeOpenedDesigns'))?.at(-1)
    if (latest) await opening.openDesign(latest)
  })
  return () => {
    cancelIdleCallback(probe)
    for (const end of endings) end()
  }
}
