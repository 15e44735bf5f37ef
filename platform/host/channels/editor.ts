/*
 * Takes in what the editor produces: scenes, thumbnails, safe zones, media and edited variants.
 * Files go into the design's own folder first, and then a change makes the record name them, so a
 * record does not point to something still unwritten. Revisions decide which save or thumbnail
 * counts. Pictures and resources arrive as data addresses, or as paths for large files, and leave
 * as addresses that a scene or window can use.
 */
import { existsSync } from 'node:fs'
import { isAbsolute } from 'node:path'
import { ownValue } from 'basics/records'
import { checkSafeZoneSettings } from 'configurations'
import { workspaceFile } from 'platform/engine-module/scene-form'
import { newerVersionMessage, type PayloadOf } from 'renderer/bridge'
import { exportDesign } from '../exchange/exportDesign'
import { keepCopies } from '../life/ownCopies'
import { Refusal, sentenceFor } from '../Refusal'
import { readDataAddress } from '../server/files/dataAddress'
import { extensionFor, extensionOf, mediaTypeOf } from '../server/files/mediaTypes'
import { designExport, designFile } from '../snapshot/addresses'
import { tabOf } from '../snapshot/designViews'
import { changeDesign, withTab, withVariant } from '../store/changes'
import { found } from '../store/Draft'
import { newDesignUri } from '../store/designUri'
import { linkDurably } from '../store/durableFiles'
import type { StoredDesign } from '../store/records'
import { bringBackFiles, lostPicturesMessage } from './bringBackFiles'
import type { Handlers } from './Handlers'

type EditorChannels =
  | 'save'
  | 'updateThumbnail'
  | 'tabSafeZones'
  | 'designReveal'
  | 'export'
  | 'persistSceneResource'
  | 'persistGeneratedMedia'
  | 'pageThumbnails'
  | 'storePageThumbnail'
  | 'keepVariantEdits'

export const editorChannels: Handlers<EditorChannels> = {
  save: async (payload, context) => {
    const { host } = context
    const { id, tabId } = payload
    await host.saveGate.pass()
    // Set inside the first change and read after it, to decide whether a second one is needed.
    let mayMissFiles = false
    const view = await host.change(async (draft) => {
      const design = draft.design(id)
      const tab = tabOf(design, tabId)
      const former = tab.scene && host.store.filePath({ design: id }, tab.scene)
      // Looked up before `keepFile`, which could write the same file again and so hide that it was
      // missing.
      mayMissFiles = design.error === lostPicturesMessage || (!!former && !existsSync(former))
      // Also for who wants to keep theirs: `revision` is the latest that the person could have been told of.
      if (payload.revision < tab.revision) {
        // Example: the tab is at 3 and a save with revision 2 arrives. If its scene equals the
        // stored one, the answer is the present view and nothing is written; otherwise it is
        // refused.
        const stored = tab.scene ? host.store.sceneText({ design: design.id }, tab.scene) : null
        // The answer to this save was lost, and the window sends it again.
        if (payload.scene === stored) return host.view(design, tab.id)
        throw new Refusal(newerVersionMessage)
      }
      const scene = await host.store.keepFile({ design: design.id }, payload.scene, 'scene')
      await keepCopies(host, draft, id, payload.scene)
      return host.view(changeDesign(draft, design.id, saved(payload, scene)), tab.id)
    })
    if (!mayMissFiles) return view
    // The save itself is already kept at this point, whatever comes of the search for lost files.
    // The second change then sets or clears the error and answers with a fresh view.
    const isWhole = await bringBackFiles(context, id, payload.scene)
    return host.change((draft) => host.view(changeDesign(draft, id, tellingOfPictures(isWhole)), tabId))
  },

  updateThumbnail: ({ id, tabId, revision, thumbnail }, { host }) =>
    host.change(async (draft) => {
      const known = tabOf(draft.design(id), tabId).thumbnail
      // An older picture that arrives late is dropped. One of the same revision goes on, and
      // replaces the known one if its content differs.
      if (known && revision < known.revision) return
      const file = await host.store.keepFile({ design: id }, pictureIn(thumbnail), preview)
      if (known?.file === file && known.revision === revision) return
      changeDesign(draft, id, (design) => withTab(design, tabId, { thumbnail: { file, revision } }))
    }),

  tabSafeZones: ({ id, tabId, safeZones }, { host }) =>
    host.change((draft) => {
      const checked = checkSafeZones(safeZones)
      changeDesign(draft, id, (design) => {
        const { config } = tabOf(design, tabId)
        // A tab without a config has nowhere to keep the zones, so the design stays as it is.
        return config ? withTab(design, tabId, { config: { ...config, safeZones: checked } }) : design
      })
    }),

  designReveal: (tab, { host }) => host.log.add('designReveal', tab),
  export: exportDesign,

  persistSceneResource: async ({ id, resource }, { host }) => {
    // Refuses an unknown design before a file is stored for it.
    found(host.store.records.designs.get(id), 'design')
    if (isAbsolute(resource)) {
      // What the person handed to the window comes as a file: a large film fits into no address.
      const { path, kind } = await host.handedFile(resource)
      if (kind === 'folder') throw new Refusal('This file can’t be stored.')
      return workspaceFile(await host.store.adoptFile({ design: id }, path, extensionFor(mediaTypeOf(path))))
    }
    // The fragment is split off so that it does not become part of the file, and is put back
    // behind the new address.
    const { type, bytes, fragment } = readDataAddress(resource)
    return workspaceFile(await host.store.keepFile({ design: id }, bytes, extensionFor(type))) + fragment
  },

  persistGeneratedMedia: async ({ id, url }, { host }) => {
    found(host.store.records.designs.get(id), 'design')
    // The path is undefined when the address is none of the gateway's; that and a vanished file
    // get the same refusal.
    const path = host.gateway.files.path(url)
    if (path === undefined || !existsSync(path))
      throw new Refusal('The generated file is no longer there. Generate it again.')
    // It has been paid for: a full disk must not stand in its way now.
    return workspaceFile(await host.store.adoptFile({ design: id }, path, extensionOf(path), linkDurably))
  },

  pageThumbnails: ({ id, keys }, { host }) =>
    host.change((draft) => {
      const { pageThumbnails } = draft.design(id)
      return Object.fromEntries(
        keys.flatMap((key) => {
          // Keys come from the window, so just the record's own properties count and not inherited
          // ones such as 'constructor'.
          const kept = ownValue(pageThumbnails, key)
          // The record may outlive its file. Leaving such a key out tells the window that it has
          // no picture for it.
          const isThere = kept && existsSync(host.store.filePath({ design: id }, kept.file))
          return isThere ? [[key, designFile(id, kept.file)]] : []
        }),
      )
    }),

  storePageThumbnail: async ({ id, key, image }, { host }) => {
    // Exactly 64 hexadecimal digits in lower case. The key becomes a property name, so nothing
    // else may get through.
    if (!/^[\da-f]{64}$/.test(key)) throw new Refusal('This picture can’t be kept.')
    found(host.store.records.designs.get(id), 'design')
    const file = await host.store.keepFile({ design: id }, pictureIn(image), preview)
    // Goes through the store and not `host.change`, so windows are not told. The design is read
    // anew in the draft, as it may have changed while the file was being written.
    await host.store.change((draft) => {
      const design = draft.design(id)
      draft.putDesign({
        ...design,
        pageThumbnails: latestUsed({ ...design.pageThumbnails, [key]: { file, usedAt: Date.now() } }),
      })
    })
  },

  keepVariantEdits: ({ id, tabId, variant, pages, thumbs }, { host }) =>
    host.change(async (draft) => {
      const { store } = host
      const shelf = { design: id }
      const design = draft.design(id)
      const tab = tabOf(design, tabId ?? design.selectedTabId)
      // A null variant stands for the original; otherwise the id must match. Without a match the
      // request ends before a file is written.
      const entry = found(
        tab.variants?.find((each) => (variant === null ? each.original : each.id === variant)),
        'file',
      )
      const text = JSON.stringify(pages)
      const kept = designExport(id, await store.keepExport(shelf, text, 'pages.json'))
      await keepCopies(host, draft, id, text)
      // `Promise.all` keeps the order, so each thumbnail stays at the place it was sent in.
      const pictures = await Promise.all(thumbs.map((thumb) => store.keepFile(shelf, pictureIn(thumb), preview)))
      const thumbsKept = pictures.map((file) => designFile(id, file))
      changeDesign(draft, id, (latest) => withVariant(latest, tab.id, entry.id, { kept, thumbs: thumbsKept }))
    }),
}

/** A save is the newest scene whatever it was made from. The safe zones stay as they were last set: the editor's copy may be old. */
function saved({ tabId, config, documentName, unchanged }: PayloadOf<'save'>, scene: string) {
  return (design: StoredDesign): StoredDesign => {
    const tab = tabOf(design, tabId)
    // `result` names the scene as the agent left it. If the tab still has that scene and the
    // editor reports no change, `result` moves on to the newly written file, so later saves can
    // still tell that the person changed nothing.
    const { beforeAgent: former } = tab
    // An editor writes a design down in its own way, also where the person has changed nothing.
    const isAsMade = unchanged && former?.result === tab.scene
    // The revision counts up from the stored one and not from the payload's. The design's address
    // is made at its first save and kept from then on.
    return withTab(design, tabId, {
      scene,
      beforeAgent: former && isAsMade ? { ...former, result: scene } : former,
      revision: tab.revision + 1,
      config: { ...config, safeZones: tab.config?.safeZones },
      documentName: documentName ?? tab.documentName,
      designUri: tab.designUri ?? newDesignUri(),
    })
  }
}

const tellingOfPictures =
  (isWhole: boolean) =>
  (design: StoredDesign): StoredDesign => {
    if (!isWhole) return { ...design, error: lostPicturesMessage }
    // Clears its own message alone; an error with another cause stays.
    return design.error === lostPicturesMessage ? { ...design, error: undefined } : design
  }

function checkSafeZones(value: unknown) {
  try {
    return checkSafeZoneSettings(value)
  } catch (error) {
    // Turns a failed check into a refusal, so the person gets to read the reason.
    throw new Refusal(error instanceof Error ? error.message : sentenceFor(error, 'These safe zones can’t be stored.'))
  }
}

/** The ending of small pictures, which go once others have taken their place. */
const preview = 'preview.png'

/**
 * Goes by the type that the address declares: other than PNG is refused, as these files are stored
 * with a .png ending.
 */
function pictureIn(address: string): Buffer {
  const { type, bytes } = readDataAddress(address)
  if (type !== 'image/png') throw new Refusal('This picture can’t be kept.')
  return bytes
}

const keptPageThumbnails = 2000

/**
 * Up to 2000 pictures the record is returned untouched. With 2001 the entry with the oldest
 * `usedAt` falls out; that time is set on storing, so looking a picture up does not renew it.
 */
function latestUsed(thumbnails: StoredDesign['pageThumbnails']): StoredDesign['pageThumbnails'] {
  const all = Object.entries(thumbnails)
  if (all.length <= keptPageThumbnails) return thumbnails
  return Object.fromEntries(all.sort(([, a], [, b]) => b.usedAt - a.usedAt).slice(0, keptPageThumbnails))
}
