/*
 * Puts together the icons for files, folders, frames and media from short path strings. Most join
 * the outline of an object, left open at the lower right, with a sign that fills the opening, and
 * a single line step then strokes both with the same pen. Joining is plain text: it works because
 * each piece begins with an absolute `M`, so it does not matter where the piece before it ended.
 */
import { circle, type Drawing, library, line, solid } from './Drawing'

/** Things that stand open at the lower right, where the sign of what happens to them goes. */
const open = {
  file: 'M112 224H56a8 8 0 0 1-8-8V40a8 8 0 0 1 8-8h96l56 56v24M152 32v56h56',
  folder: 'M112 208H40a8 8 0 0 1-8-8V64a8 8 0 0 1 8-8h53l32 24h91a8 8 0 0 1 8 8v24',
  frame: 'M64 24v208M24 64h208M160 24v96M24 160h96',
  image: 'M112 208H40a8 8 0 0 1-8-8V56a8 8 0 0 1 8-8h176a8 8 0 0 1 8 8v56M32 160l48-48 40 40',
  template: 'M112 208H40a8 8 0 0 1-8-8V56a8 8 0 0 1 8-8h176a8 8 0 0 1 8 8v56M32 112h192',
  video: 'M112 176H24a8 8 0 0 1-8-8V56a8 8 0 0 1 8-8h128a8 8 0 0 1 8 8v64M160 80l64-36v76l-64-28',
  shop: 'M112 208H56a8 8 0 0 1-8-8v-88M32 112l20-60a8 8 0 0 1 7-4h138a8 8 0 0 1 7 4l20 60z',
  parcel:
    'M112 224l-76-42a8 8 0 0 1-4-7V81a8 8 0 0 1 4-7l88-48a8 8 0 0 1 8 0l88 48a8 8 0 0 1 4 7v31M34 77l94 51 94-51M128 128v32',
}

/** The signs, 80 units wide around (192, 192). */
const sign = {
  plus: 'M192 152v80M152 192h80',
  check: 'M152 196l28 28 52-60',
  upload: 'M192 232v-80M160 184l32-32 32 32',
  move: 'M144 192h88M200 160l32 32-32 32',
  export: 'M152 232l72-72M176 160h48v48',
  import: 'M232 152l-72 72M160 176v48h48',
  edit: 'M152 232v-28l52-52 28 28-52 52z',
  information: 'M176 184h16v48M172 232h40M190 146v2',
  settings: `${circle(192, 192, 24)}M192 148v12M192 224v12M154 170l10 6M220 208l10 6M230 170l-10 6M164 208l-10 6`,
}

/**
 * A stem from y 96 to 176 with two bars across it, placed in the left half of a folder so that a
 * sign still fits at the lower right.
 */
const zip = 'M96 96v80M80 112h32M80 144h32'
/**
 * Three letters between y 152 and 216. The page outlines joined to them stop at y 112 or 120,
 * which keeps the letters clear of the page's edge.
 */
const pdf = 'M48 216v-64h16a20 20 0 0 1 0 40H48M112 152v64h12a32 32 0 0 0 0-64zM176 216v-64h32M176 184h24'

/**
 * The keys are the icon names that the test of the symbols lists, in the same order. The frame's
 * own minus and plus sit around (208, 208) instead of using `sign.plus`, because its opening lies
 * further out. In `TemplateVideoPlus` the triangle moves to the left, since the plus takes the
 * place it has in `TemplateVideo`.
 */
export const fileIcons: Readonly<Record<string, Drawing>> = {
  BrandsAgenciesMove: [line(open.shop + sign.move)],
  File: [library('File')],
  FileCheck: [line(open.file + sign.check)],
  FileDraft: [library('FileDashed')],
  FileEdit: [line(open.file + sign.edit)],
  FileExport: [line(open.file + sign.export)],
  FileImport: [line(open.file + sign.import)],
  FileMetadata: [line(open.file + sign.information)],
  FileMove: [line(open.file + sign.move)],
  FilePlus: [line(open.file + sign.plus)],
  FileSettings: [line(open.file + sign.settings)],
  FileUpload: [line(open.file + sign.upload)],
  Folder: [library('FolderSimple')],
  FolderArchive: [library('FolderSimple'), line(zip)],
  FolderArchiveExport: [line(open.folder + zip + sign.export)],
  FolderArchiveImport: [line(open.folder + zip + sign.import)],
  FolderDraft: [library('FolderDashed')],
  FolderMove: [line(open.folder + sign.move)],
  FolderPlus: [line(open.folder + sign.plus)],
  Frame: [line('M64 24v208M24 64h208M192 24v208M24 192h208')],
  FrameMinus: [line(`${open.frame}M176 208h64`)],
  FramePlus: [line(`${open.frame}M208 176v64M176 208h64`)],
  FrameVideo: [line('M64 24v208M24 64h208M192 24v208M24 192h208'), solid('M108 100v56l48-28z')],
  ImageExport: [line(open.image + sign.export), solid(circle(168, 96, 12))],
  MultipageFile: [library('Files')],
  PDFExport: [line(`${pdf}M48 112V48a8 8 0 0 1 8-8h48M144 104l64-64M160 40h48v48`)],
  PDFFile: [line(`${pdf}M48 112V32a8 8 0 0 1 8-8h96l56 56v32M152 24v56h56`)],
  PDFImport: [line(`${pdf}M48 112V48a8 8 0 0 1 8-8h48M208 40l-64 64M144 56v48h48`)],
  PDFMultipageFile: [line(`${pdf}M48 120V80a8 8 0 0 1 8-8h72l32 32v16M96 24h80l32 32v64`)],
  ProductPlus: [line(open.parcel + sign.plus)],
  TemplateEdit: [line(`${open.template}M96 112v96${sign.edit}`)],
  TemplatePlus: [line(`${open.template}M96 112v96${sign.plus}`)],
  TemplateVideo: [line(open.template), solid('M168 152v80l64-40z')],
  TemplateVideoPlus: [line(open.template + sign.plus), solid('M64 132v48l40-24z')],
  VideoExport: [line(open.video + sign.export)],
  VideoPlus: [line(open.video + sign.plus)],
}
