/*
 * Carries out the tasks that the host sends to a window and returns what the host should get back.
 * Files that come out of a task, chosen, fetched or made here, go into the inbox; the host
 * receives their paths, and not before `arrived` has seen them settle.
 */
import type { ExportProgress } from 'renderer/bridge'
import type { PlayedMedium, WindowTask } from '../line/messages'
import { exportScene } from './exportScene'
import type { Inbox } from './inbox'
import type { MediumToPlay } from './mediaWorker'
import { playMedium } from './playMedium'

/** Does what a server can't: asks the person for files, writes the clipboard, opens and closes windows. */
export async function doTask(
  task: WindowTask,
  inbox: Inbox,
  onExportProgress: (progress: ExportProgress) => void,
): Promise<unknown> {
  switch (task.do) {
    case 'chooseFiles':
      return arrived(inbox, inbox.filePaths(await chooseFiles({ multiple: task.several, accept: task.accept ?? '' })))
    case 'chooseFolder':
      return arrived(inbox, inbox.folderPath(await chooseFiles({ webkitdirectory: true })))
    case 'giveKeptFiles':
      return arrived(inbox, inbox.filePaths(await keptFiles(task.addresses)))
    case 'exportScene': {
      // Progress is passed on with `task.from` added, so followers can tell whose export a part
      // belongs to.
      const made = await exportScene(task.order, (part) => onExportProgress({ ...task.from, part }))
      return arrived(inbox, inbox.filePaths([made]))
    }
    case 'playMedium':
      return played(task, inbox)
    case 'copyText':
      return navigator.clipboard.writeText(task.text)
    case 'openPage':
      // `open` gives null when the browser blocks the window, which would otherwise look like
      // success.
      if (!window.open(new URL(task.path, new URL('./', location.href)), '_blank'))
        throw new Error('The browser kept the new window closed. Allow this page to open windows.')
      return undefined
    case 'closeWindow':
      return window.close()
    case 'reload':
      return location.reload()
  }
}

async function played({ address, name }: MediumToPlay, inbox: Inbox): Promise<PlayedMedium> {
  const { still, ...facts } = await playMedium({ address, name })
  // A sound has no picture, and then there is nothing to send to the inbox.
  if (!still) return facts
  const [path] = await arrived(inbox, inbox.filePaths([still]))
  return path ? { ...facts, still: path } : facts
}

async function keptFiles(addresses: readonly string[]): Promise<readonly File[]> {
  const files = addresses.map(async (address) => {
    // Takes the browser's kept copy even if it is stale, and asks the network only without one.
    const kept = await fetch(address, { cache: 'force-cache' })
    // An address ending in `/a/photo.png` gives a file named `photo.png`. One that can't be had is
    // left out, so there may be fewer files than addresses.
    return kept.ok ? [new File([await kept.blob()], address.slice(address.lastIndexOf('/') + 1))] : []
  })
  return (await Promise.all(files)).flat()
}

/** The host looks at chosen files at once, so their content has to be there. */
async function arrived<Paths>(inbox: Inbox, paths: Paths): Promise<Paths> {
  await inbox.settle(paths)
  return paths
}

/** Nothing chosen gives none. */
function chooseFiles(
  options: Partial<Pick<HTMLInputElement, 'accept' | 'multiple' | 'webkitdirectory'>>,
): Promise<File[]> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', ...options })
  return new Promise((resolve) => {
    // Both handlers stand before the click, and `oncancel` is what ends the wait when the person
    // closes the chooser.
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  })
}
