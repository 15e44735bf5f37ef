/*
 * Brings design and pack files into the workspace, and makes, installs and removes packs. A chosen
 * or dropped path is sorted by its ending: a pack gets a sheet in the settings that tells its
 * phase, while a design becomes a conversation, at once or after a setup was chosen. Between such
 * steps the settings keep the file's path in `openedFiles`, under the same id as the sheet or the
 * question. Files are mostly read outside `host.change`, and each step then writes its outcome in
 * a change of its own.
 */
import { randomUUID } from 'node:crypto'
import { basename } from 'node:path'
import { configForSetup } from 'configurations'
import type { DesignSummary, PackSheet } from 'renderer/bridge'
import type { ArchiveFiles } from '../exchange/archive'
import {
  type DesignFile,
  designEndings,
  designIn,
  openDesignArchive,
  readDesignFile,
  shelve,
} from '../exchange/designFile'
import { writeExport } from '../exchange/exportedFiles'
import { installPack, installPlan, packEndings, readPackFile } from '../exchange/installPack'
import { makePack, planPack } from '../exchange/makePack'
import { setupOffers } from '../exchange/setupOffers'
import { bringBack } from '../life/bringBack'
import { designAround, designFrom, requireScene } from '../life/copies'
import { deletePack } from '../life/deletions'
import { withAllCopies } from '../life/ownCopies'
import { isParcel } from '../life/parcel'
import { Refusal, sentenceFor } from '../Refusal'
import { addEarlierWorkspace } from '../samples/earlierWorkspace'
import { extensionOf } from '../server/files/mediaTypes'
import { summaryOf } from '../snapshot/designViews'
import { type Draft, found } from '../store/Draft'
import type { ChannelContext, Handlers } from './Handlers'

type PackChannels =
  | 'import'
  | 'packTemplate'
  | 'seedStyleTaken'
  | 'freshStartImport'
  | 'freshStartDismiss'
  | 'packCreate'
  | 'openDroppedFiles'
  | 'packConfirm'
  | 'packDismiss'
  | 'packRemove'
  | 'takeSetupChoices'
  | 'chooseSetup'
  | 'cancelSetup'

type HostFace = ChannelContext['host']

export const packChannels: Handlers<PackChannels> = {
  import: async (_, { host, ask }) => {
    // Gives a list such as ".a,.b" for the endings a and b, as `join` puts commas by default.
    const accept = [...designEndings, ...packEndings].map((ending) => `.${ending}`).join()
    const [path] = await host.chooseFiles(ask, { several: false, accept })
    // Nothing was chosen.
    if (!path) return null
    if (!isPack(path)) return openDesignFile(host, path)
    // A pack has no summary to hand back; its sheet tells the rest.
    await openPackFile(host, path)
    return null
  },

  packTemplate: ({ source, item }, { host }) =>
    host.change(async (draft) => {
      const pack = found(
        draft.library.packs.find(({ id }) => id === source),
        'pack',
      )
      // The template's own id and preview stay behind, and the title is passed on by itself. What
      // is left is the document of the new design.
      const {
        id,
        title,
        preview: _,
        ...document
      } = found(
        pack.templates.find((template) => template.id === item),
        'file',
      )
      requireScene(host.store, { pack: source }, document)
      return summaryOf(draft.putDesign(await designFrom(host, { pack: source }, title, document)))
    }),

  seedStyleTaken: ({ style }, { host }) =>
    host.change((draft) => {
      const { seed } = draft.settings
      // Cleared only if the seed still names this style, so a late call doesn't wipe out another
      // one. The rest of the seed stays.
      if (seed?.style === style) draft.changeSettings({ seed: { ...seed, style: undefined } })
    }),

  freshStartImport: (_, { host }) =>
    host.change(async (draft) => {
      if (!draft.settings.freshStart) throw new Refusal('There is no earlier workspace to bring in.')
      const result = await addEarlierWorkspace(host.store, draft)
      // Read after the import, which gets the same draft, so that the write below starts from the
      // settings as they are then.
      const { seed, freshStart } = draft.settings
      // If files were skipped, the offer stays so that the import can be run again. The generation
      // rises by one in either case: from none to 1, from 4 to 5.
      draft.changeSettings({
        freshStart: result.skipped > 0 ? freshStart : undefined,
        // The Designs screen loads its files again.
        seed: { ...seed, generation: (seed?.generation ?? 0) + 1 },
      })
      return result
    }),

  freshStartDismiss: (_, { host }) => host.change((draft) => draft.changeSettings({ freshStart: undefined })),

  packCreate: async (request, { host }) => {
    const { id, title, version } = request
    // A plan is only reckoned up; no file is written for it.
    if (request.op === 'plan') return host.change(() => planPack(host.store, request))
    // Id "shapes" in version "1.2.0" gives "shapes-1.2.0." and the first of the pack endings.
    const name = `${id}-${version}.${packEndings[0]}`
    return { title, id, version, path: await writeExport(host.store, name, await makePack(host, request)) }
  },

  // Takes the paths one after another and gathers what went wrong. The refusal comes at the end,
  // in one text, and takes back none of the files that did open.
  openDroppedFiles: async ({ paths }, { host }) => {
    const failures: string[] = []
    // One that can't be read keeps none of the others out.
    for (const path of paths)
      await openDropped(host, path).catch((error: unknown) =>
        failures.push(sentenceFor(error, `${basename(path)} can't be read.`)),
      )
    if (failures.length > 0) throw new Refusal(failures.join(' '))
  },

  packConfirm: ({ id }, { host }) => {
    // Not awaited, so the request is answered while the install goes on. `installFrom` catches its
    // errors itself and writes them on the sheet.
    void installFrom(host, id)
  },

  packDismiss: async ({ id }, { host }) => {
    await host.change((draft) =>
      draft.changeSettings({ packSheets: draft.settings.packSheets.filter((sheet) => sheet.id !== id) }),
    )
    // The sheet goes first, then the path that was kept for it under the same id.
    await forgetOpenedFile(host, id)
  },

  packRemove: ({ id }, { host }) =>
    host.change(async (draft) => {
      const pack = draft.library.packs.find((each) => each.id === id)
      await deletePack(host, draft, found(pack, 'pack'))
    }),

  // Hands the choices out once: whoever asks next gets an empty list.
  takeSetupChoices: (_, { host }) =>
    host.change((draft) => {
      const choices = draft.settings.setupChoices
      // An empty list causes no change of the settings.
      if (choices.length > 0) draft.changeSettings({ setupChoices: [] })
      return choices
    }),

  chooseSetup: async ({ id, setup }, { host }) => {
    // Only the path was kept when the file was opened, so its content is read again here.
    const file = await readDesignFile(found(host.store.records.settings.openedFiles[id], 'file'))
    const problem = setupOffers(file.content).setups.find((offer) => offer.id === setup)?.problem
    // Thrown before anything is taken or forgotten, so another setup can still be chosen for the
    // same file.
    if (problem) throw new Refusal(problem)
    const design = await takeDesign(host, { ...file, config: configForSetup(setup) })
    // Comes after the design is stored. If taking it fails, the path is still there for another
    // try.
    await forgetOpenedFile(host, id)
    await host.openInWindow(design.id)
  },

  cancelSetup: ({ id }, { host }) => forgetOpenedFile(host, id),
}

const isPack = (path: string) => packEndings.includes(extensionOf(path))

/**
 * A drop shows its design in the window itself, where `import` returns the summary. A null from
 * `openDesignFile` leaves nothing to show.
 */
async function openDropped(host: HostFace, path: string): Promise<void> {
  if (isPack(path)) return openPackFile(host, path)
  const design = await openDesignFile(host, path)
  if (design) await host.openInWindow(design.id)
}

/** A design from a file, or nothing when the person first has to say how to edit it. */
async function openDesignFile(host: HostFace, path: string): Promise<DesignSummary | null> {
  const { path: place, name } = await host.handedFile(path)
  const archive = await openDesignArchive(place)
  // Asked before `designIn`, because something that was deleted comes back by another way than a
  // plain design.
  if (isParcel(archive)) return openParcel(host, archive, name)
  const file = designIn(archive, name)
  // A file that brings its config needs no question about the setup.
  if (file.config) return summaryOf(await takeDesign(host, file))
  const id = randomUUID()
  // Stored before the window asks, since `chooseSetup` and `cancelSetup` look the file up by this
  // id.
  await host.change((draft) => draft.changeSettings({ openedFiles: { ...draft.settings.openedFiles, [id]: place } }))
  await host.chooseInWindow({ id, title: file.title, ...setupOffers(file.content) })
  return null
}

/** What the person had deleted. A pack has no conversation to be shown, so that a sheet says that it is there again. */
async function openParcel(host: HostFace, archive: ArchiveFiles, name: string): Promise<DesignSummary | null> {
  const { design, pack } = await bringBack(host, archive, name)
  if (design) return summaryOf(design)
  if (pack) {
    const { id, title, version } = pack
    // The sheet starts in its last phase, so the plan names the pack and has nothing to list: no
    // sources, no styles, 0 assets.
    const plan = { id, title, version, outcome: 'installed', sources: [], styles: [], assets: { added: 0, present: 0 } }
    await host.change((draft) =>
      draft.changeSettings({
        packSheets: [...draft.settings.packSheets, { id: randomUUID(), name, phase: 'done', plan }],
      }),
    )
  }
  return null
}

const takeDesign = (host: HostFace, file: DesignFile) =>
  host.change(async (draft) => {
    // Made up front, because the files are shelved under the design's id before there is a design,
    // and `designAround` must get the same one.
    const id = randomUUID()
    const design = designAround(file.title, await shelve(host.store, { design: id }, file), id)
    return draft.putDesign(await withAllCopies(host, design))
  })

/**
 * Also reached for ids that keep no file, such as the sheet of a pack that was brought back. Those
 * change nothing.
 */
const forgetOpenedFile = (host: HostFace, id: string) =>
  host.change((draft) => {
    if (!Object.hasOwn(draft.settings.openedFiles, id)) return
    const { [id]: _, ...others } = draft.settings.openedFiles
    draft.changeSettings({ openedFiles: others })
  })

/**
 * Puts up a sheet at once, then reads the pack and moves the sheet from "checking" to "ready" with
 * a plan, or to "refused" with the reason.
 */
async function openPackFile(host: HostFace, path: string): Promise<void> {
  const id = randomUUID()
  const name = basename(path)
  const { path: place } = await host.handedFile(path)
  await host.change((draft) => {
    const sheet: PackSheet = { id, name, phase: 'checking' }
    const { packSheets, openedFiles } = draft.settings
    // Sheet and path go in together, so that no sheet waits without the file that `installFrom`
    // will look for under its id.
    draft.changeSettings({ packSheets: [...packSheets, sheet], openedFiles: { ...openedFiles, [id]: place } })
  })
  // Done outside a change, so a long read holds up no other change. A failure becomes a value here
  // and ends on the sheet instead of being thrown.
  const outcome = await readPackFile(place).then(
    (pack) => ({ phase: 'ready' as const, plan: installPlan(pack, host.store.records.library.packs) }),
    (error: unknown) => ({ phase: 'refused' as const, error: sentenceFor(error, `${name} can't be read.`) }),
  )
  // If the sheet was dismissed during the read, no id matches and the outcome is dropped.
  await host.change((draft) => changeSheet(draft, id, outcome))
}

/** The sheet tells how it goes; a restarted host begins the step again. */
export async function installFrom(host: HostFace, id: string): Promise<void> {
  try {
    // A change of its own, so that the sheet shows this phase while the pack is still being read.
    await host.change((draft) => changeSheet(draft, id, { phase: 'installing' }))
    const pack = await readPackFile(found(host.store.records.settings.openedFiles[id], 'file'))
    // "done" is set in the same change as the install and after it, so it isn't reached when the
    // install throws.
    await host.change(async (draft) => {
      await installPack(host, draft, pack)
      changeSheet(draft, id, { phase: 'done' })
    })
    // Errors are only logged here. Passed on to the catch below, they would mark a pack as failed
    // that is installed.
    await planWaitingAnew(host, pack.description.id).catch(console.error)
  } catch (error) {
    const message = sentenceFor(error, 'The pack could not be installed.')
    // The last catch matters because `packConfirm` doesn't wait: nobody else would handle a failed
    // write.
    await host.change((draft) => changeSheet(draft, id, { phase: 'failed', error: message })).catch(console.error)
  }
}

/** The same pack may wait a second time: what it would bring is there by now. */
async function planWaitingAnew(host: HostFace, packId: string): Promise<void> {
  // The sheet just installed is "done" in these records, so the loop passes it by and finds only
  // others that wait for the same pack.
  const { packSheets, openedFiles } = host.store.records.settings
  for (const { id, phase, plan } of packSheets)
    if (phase === 'ready' && plan?.id === packId) {
      const pack = await readPackFile(found(openedFiles[id], 'file'))
      // Planned against the draft's packs, which are current when the change runs; the file was
      // read before that.
      await host.change((draft) => changeSheet(draft, id, { plan: installPlan(pack, draft.library.packs) }))
    }
}

/**
 * Lays the change over the sheet with this id and keeps its other fields: a new plan alone leaves
 * the phase "ready". An unknown id matches nothing, and the sheets keep their content.
 */
function changeSheet(draft: Draft, id: string, change: Partial<PackSheet>): void {
  const { packSheets } = draft.settings
  draft.changeSettings({ packSheets: packSheets.map((sheet) => (sheet.id === id ? { ...sheet, ...change } : sheet)) })
}
