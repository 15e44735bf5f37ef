/*
 * Opens, edits, copies and deletes styles, with the pictures and fonts that belong to them. Edits
 * run through `changeStyle`, which hands the document and the style's folder to a function and
 * stores what comes back if it differs. Files come in two steps: `brandAddAsset` puts a picture
 * into the folder, and an edit that names a file has it read from there. Styles from a pack can be
 * opened and duplicated, but changing or deleting them is refused.
 */
import { dequal } from 'dequal'
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { fontFiles } from 'renderer/rules'
import { copyOfStyle } from '../life/copies'
import { deleteStyles } from '../life/deletions'
import { Refusal } from '../Refusal'
import { contentOf, takeInFile } from '../server/files/takeInFile'
import { derived } from '../snapshot/derived'
import { changeDesign } from '../store/changes'
import { found } from '../store/Draft'
import { filesOf } from '../store/handedFiles'
import type { StoredStyle } from '../store/records'
import { editedStyle } from '../styles/edits/editedStyle'
import { checkedEdit } from '../styles/edits/editRecords'
import { withFacts } from '../styles/edits/styleFacts'
import { addCatalogueFont } from '../styles/fonts/addCatalogueFont'
import { searchCatalogue, systemFonts } from '../styles/fonts/fontCatalogue'
import { decideFont, searchComputer } from '../styles/fonts/fontRequests'
import { fontsIn, takeLogo, withSeenLogos } from '../styles/logos/takeLogo'
import { type MeasuredPicture, measurePicture } from '../styles/pictures'
import { StyleFolder } from '../styles/StyleFolder'
import type { ChannelContext, Handlers } from './Handlers'

type StyleChannels =
  | 'brandOpen'
  | 'brandEdit'
  | 'brandAddAsset'
  | 'brandReveal'
  | 'brandDuplicate'
  | 'brandDelete'
  | 'styleFolderRemove'
  | 'styleFont'
  | 'styleFonts'
  | 'styleFontAdd'

export const styleChannels: Handlers<StyleChannels> = {
  brandOpen: ({ id }, { host }) =>
    host.change(async (draft) => {
      const style = draft.style(id)
      const document = await withSeenLogos(style.document, new StyleFolder(host.store, id))
      // Another object means that there is something new to keep. `updatedAt` is left alone, since
      // opening a style is no edit.
      if (document !== style.document) draft.putStyle({ ...style, document })
      // The facts are worked out for the answer only and aren't stored by opening.
      return { canvas: asSeen(document), systemFonts }
    }),
  brandEdit: ({ id, edit }, { host }) =>
    changeStyle(host, id, async (document, folder) => {
      // Checked before any file is read on the edit's behalf.
      const checked = checkedEdit(edit)
      const file = pictureOf(checked)
      return editedStyle(document, checked, file ? await pictureAt(file, checked, folder) : undefined)
    }),
  async brandAddAsset({ id, role, path }, { host, ask }) {
    // Refused before the person is asked to choose a file.
    refusePackStyle(found(host.store.records.styles.get(id), 'style'))
    // A given path skips the file chooser. A chooser that is left without a choice gives undefined
    // here, and the answer is null.
    const chosen = path ?? (await host.chooseFiles(ask, { several: false, accept: 'image/*' }))[0]
    if (!chosen) return null
    const picture = await host.handedFile(chosen)
    const taken = await takeInFile(picture.path, picture.name)
    const folder = new StyleFolder(host.store, id)
    if (role === 'logo') {
      // Looked up again, because the style may have changed or gone while the file was being
      // chosen and read.
      const { document } = found(host.store.records.styles.get(id), 'style')
      // What goes into the folder is the file that `takeLogo` returns, which is worked out with
      // the style's fonts.
      return folder.take((await takeLogo(taken, fontsIn(document, folder))).file, 'logos')
    }
    // The measurements aren't used here. Measuring comes first so that a picture on which it
    // throws is never put into the folder.
    measurePicture(taken.name, await contentOf(taken))
    return folder.take(taken, 'images')
  },
  brandReveal: ({ id }, { host }) => host.log.add('brandReveal', id),
  brandDuplicate: ({ id }, { host }) =>
    host.change(async (draft) => void (await copyOfStyle(host.store, draft, draft.style(id)))),
  brandDelete: ({ id }, { host }) =>
    host.change(async (draft) => {
      const style = draft.style(id)
      refusePackStyle(style)
      await deleteStyles(host, draft, [style], style.name)
    }),
  // The id is that of a conversation here, not of a style: the folder is detached from the design.
  styleFolderRemove: ({ id, path }, { host }) =>
    host.change((draft) => {
      changeDesign(draft, id, (design) => ({
        ...design,
        attachedFolders: design.attachedFolders.filter((folder) => folder !== path),
      }))
    }),
  async styleFont({ id, request }, { host, ask }) {
    // Without a files folder there are simply no such files to look through.
    const lyingAbout = host.filesFolder ? await filesOf(host.filesFolder) : []
    // A search only answers. It changes no style, so a style from a pack isn't refused here.
    if (request.action === 'search') return searchComputer(request.family, lyingAbout)
    // Dropped paths come with the request and uploads from the chooser. Other actions bring no
    // files.
    const chosen =
      request.action === 'drop'
        ? request.paths
        : request.action === 'upload'
          ? await host.chooseFiles(ask, { several: true, accept: fontFiles })
          : []
    // Done before the change begins, so other changes don't wait while the person is choosing.
    const files = await Promise.all(chosen.map((path) => host.handedFile(path)))
    await changeStyle(host, id, (document, folder) => decideFont(document, request, { folder, files, lyingAbout }))
    return null
  },
  styleFonts: ({ query, page }) => searchCatalogue(query, page),
  styleFontAdd: ({ id, font }, { host }) =>
    changeStyle(host, id, (document, folder) => addCatalogueFont(document, font, folder)),
}

/** Styles from before may still say what isn't so any more. */
const asSeen = derived(withFacts)

/** The picture that an edit brings into the style. */
function pictureOf(edit: StyleEdit): string | undefined {
  // A replacement names its new picture in `next`; the two edits that add one name it in `file`.
  if (edit.op === 'logoReplace') return edit.next
  return edit.op === 'logoAdd' || edit.op === 'imageryImageAdd' ? edit.file : undefined
}

/**
 * An imagery picture is only measured, while a logo goes through `takeLogo`, of which just the
 * picture is used. `brandEdit` calls this within its change, before the edit is applied.
 */
async function pictureAt(file: string, { op }: StyleEdit, folder: StyleFolder): Promise<MeasuredPicture> {
  const content = await folder.read(file)
  return op === 'imageryImageAdd'
    ? measurePicture(file, content)
    : (await takeLogo({ name: file, content }, [])).picture
}

/** Edits of a style wait for one another, as all changes do. */
function changeStyle(
  host: ChannelContext['host'],
  id: string,
  change: (document: StyleDocument, folder: StyleFolder) => Promise<StyleDocument>,
): Promise<void> {
  return host.change(async (draft) => {
    const style = draft.style(id)
    refusePackStyle(style)
    // The facts are brought up to date after each change, so the comparison below sees the
    // document as it would be stored.
    const document = withFacts(await change(style.document, new StyleFolder(host.store, id)))
    // An edit that alters nothing leaves the time alone. Otherwise the time always moves forward,
    // even if the clock went back: 1000 stored and 990 on the clock gives 1001.
    if (!dequal(document, style.document))
      draft.putStyle({ ...style, document, updatedAt: Math.max(Date.now(), style.updatedAt + 1) })
  })
}

function refusePackStyle({ pack }: StoredStyle): void {
  if (pack) throw new Refusal('This style comes from a pack. Duplicate it to edit it.')
}
