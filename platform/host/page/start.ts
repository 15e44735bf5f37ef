/*
 * Connects the page to its host and offers that connection as `window.brisel`. Requests go out
 * through one `HostLine`, and events, tasks and snapshots come back through it; files travel apart
 * from it, through the `Inbox`. Both begin with the run found in the document, and `findRun`
 * replaces that run after a restart.
 */
import { tellAll } from 'basics/lists'
import type { Bridge, ExportProgress } from 'renderer/bridge'
import type { EventName, HostEvent } from '../line/messages'
import { HostLine } from './HostLine'
import { Inbox } from './inbox'
import { mapAddresses } from './mapAddresses'
import { fetchRun, readRun } from './run'
import { doTask } from './windowTasks'

/**
 * Runs before the page's own scripts and gives the window its host. Where one is there already, a desktop shell's or a
 * recording one of a check, it leaves everything alone.
 */
function start(): void {
  const found = readRun(document)
  // Without the meta element there is no token to speak with, so nothing is installed.
  if (window.brisel || !found) return
  // Read through `currentRun` at the time of use; a copy would keep the token of a host that is
  // gone.
  let run = found
  const currentRun = () => run
  const nativeFetch = window.fetch.bind(window)
  // `line` is declared further down, and its tasks need this inbox. The closure breaks the circle,
  // as long as it is not called before `line` exists.
  const inbox = new Inbox(
    currentRun,
    nativeFetch,
    () => new Promise((resolve, reject) => line.whenOpen(resolve, reject)),
  )
  const listeners = new Map<EventName, Set<(value: never) => void>>()
  const exportFollowers = new Set<(progress: ExportProgress) => void>()

  const line = new HostLine(run, {
    event: (event: HostEvent) => {
      const value = ('value' in event ? event.value : undefined) as never
      tellAll(listeners.get(event.name) ?? [], value)
    },
    task: (task) => doTask(task, inbox, (progress) => tellAll(exportFollowers, progress)),
    findRun: async () => {
      const next = await fetchRun(nativeFetch)
      if (next) run = next
      return next
    },
  })

  const on =
    (name: EventName) =>
    (callback: (value: never) => void): (() => void) => {
      // The same function may listen twice.
      const listener = (value: never) => callback(value)
      const own = listeners.get(name) ?? new Set()
      listeners.set(name, own.add(listener))
      // Names the events that still have a listener. With two on `openDesign`, removing one keeps
      // the name in the list; removing the second drops it.
      const tell = () => line.listen([...listeners].flatMap(([event, { size }]) => (size > 0 ? [event] : [])))
      tell()
      return () => {
        own.delete(listener)
        tell()
      }
    }

  const bridge: Bridge = {
    async invoke(channel, payload) {
      // Files named in the payload must have arrived before the host reads of their paths.
      await inbox.settle(payload)
      return line.request(channel, payload)
    },
    subscribe: (callback) => line.subscribe(callback),
    onSaveBeforeClose: on('saveBeforeClose'),
    onOpenDesign: on('openDesign'),
    onChooseSetup: on('chooseSetup'),
    onJobFinished: on('jobFinished'),
    onExportProgress(callback) {
      exportFollowers.add(callback)
      return () => void exportFollowers.delete(callback)
    },
    filePaths: (files) => inbox.filePaths(files),
    analyticsHardware: (value) => line.report({ name: 'analyticsHardware', value }),
    uiEvent: (value) => line.report({ name: 'uiEvent', value }),
    analytics: (value) => line.report({ name: 'analytics', value }),
  }
  window.brisel = bridge
  mapAddresses(currentRun)
}

start()
