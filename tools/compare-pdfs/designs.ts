import { existsSync } from 'node:fs'
import { readdir, readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { TrelvoEngine } from 'editor-kit'
import { startHost } from 'platform/host'
import { TestWindow } from 'platform/host/testing/TestWindow'

/** Something that is exported and compared. */
export interface Subject {
  readonly name: string
  /** How many times as finely the canvas draws it: effects have the lines that their pixels have room for, as many as on paper. */
  readonly fineness?: number
  /** Gives an engine that is still empty its scene. */
  open(engine: TrelvoEngine): Promise<void>
}

/** Joins the sample designs, among which there is no shirt. */
const shirt = 'Design a navy t-shirt for a sailing club with the words "North wind"'

/** What a new studio begins with. It is made once for a data folder. */
export async function sampleDesigns(dataFolder: string): Promise<readonly Subject[]> {
  const designs = join(dataFolder, 'designs')
  if (!existsSync(designs)) await makeDesigns(dataFolder)
  const folders = (await readdir(designs)).sort()
  return (await Promise.all(folders.map((name) => scenesIn(join(designs, name))))).flat()
}

async function makeDesigns(dataFolder: string): Promise<void> {
  const pages = { page: async () => undefined, file: async () => false, startUpScript: async () => '' }
  const host = await startHost({ port: 0, speed: 0, profile: 'ready', dataFolder, pages })
  const window = await TestWindow.open(host)
  await window.invoke('snapshot')
  const { id, workingTabId: tabId } = await window.invoke('create', { title: 'Shirt' })
  if (!tabId) throw new Error('The new design has no tab.')
  await window.invoke('send', { id, tabId, revision: 0, text: shirt, modelKey: 'claude:sonnet' })
  await window.until(({ active, busy }) => active?.id === id && active.scene && !busy)
  window.close()
  await host.close()
}

interface StoredDesign {
  readonly title: string
  readonly tabs: readonly { readonly scene?: string }[]
}

async function scenesIn(folder: string): Promise<readonly Subject[]> {
  const { tabs, title }: StoredDesign = JSON.parse(await readFile(join(folder, 'design.json'), 'utf8'))
  return tabs.flatMap(({ scene }) => {
    if (!scene) return []
    const open = async ({ editor, scene: scenes }: TrelvoEngine) => {
      const files = `${pathToFileURL(folder)}/`
      editor.setURIResolver((uri, usual) =>
        uri.startsWith('workspace://') ? uri.replace('workspace://', files) : usual(uri),
      )
      await scenes.loadFromString(await readFile(join(folder, 'assets', scene), 'utf8'))
    }
    return [{ name: title, open }]
  })
}
