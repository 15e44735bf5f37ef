import { circle, type Drawing, library, line, solid } from './Drawing'

/** Things that stand open at the lower right, where the sign of what happens to them goes. */
const open = {
  file: 'M112 224H56a8 8 0 0 1-8-8V40a8 8 0 0 1 8-8h96l56 56v24M152 32v56h56',
  folder: 'M112 208H40a8 8 0 0 1-8-8V64a8 8 0 0 1 8-8h53l32 24h91a8 8 0 0 1 8 8v24',
  frame: 'M72 24v208M24 72h208M184 24v88M24 184h88',
  image: 'M112 208H40a8 8 0 0 1-8-8V56a8 8 0 0 1 8-8h176a8 8 0 0 1 8 8v56M32 168l48-48 32 32',
  template: 'M112 208H40a8 8 0 0 1-8-8V56a8 8 0 0 1 8-8h176a8 8 0 0 1 8 8v56M32 104h192',
  video: 'M112 192H32a8 8 0 0 1-8-8V72a8 8 0 0 1 8-8h128a8 8 0 0 1 8 8v40M168 104l56-32v40',
  building:
    'M112 216H24M40 216V48a8 8 0 0 1 8-8h96a8 8 0 0 1 8 8v64M152 96h48a8 8 0 0 1 8 8v8M80 80h32M80 120h32M80 160h24',
  parcel:
    'M112 224l-76-42a8 8 0 0 1-4-7V81a8 8 0 0 1 4-7l88-48a8 8 0 0 1 8 0l88 48a8 8 0 0 1 4 7v31M34 77l94 51 94-51M128 128v32',
}

/** The signs, 80 units wide around (192, 192). */
const sign = {
  plus: 'M192 152v80M152 192h80',
  minus: 'M152 192h80',
  check: 'M152 196l28 28 52-60',
  upload: 'M192 232v-80M160 184l32-32 32 32',
  move: 'M144 192h88M200 160l32 32-32 32',
  export: 'M152 232l80-80M176 152h56v56',
  import: 'M232 152l-80 80M152 176v56h56',
  edit: 'M152 232v-28l52-52 28 28-52 52z',
  information: 'M192 192v40M192 152v1',
  settings: `${circle(192, 192, 24)}M192 148v12M192 224v12M154 170l10 6M220 208l10 6M230 170l-10 6M164 208l-10 6`,
}

const zip = 'M72 112h8M88 136h8M72 160h8'
const pdfTop = { letters: library('FilePdf') }

export const fileIcons: Readonly<Record<string, Drawing>> = {
  BrandsAgenciesMove: [line(open.building + sign.move)],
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
  Frame: [line('M72 24v208M24 72h208M184 24v208M24 184h208')],
  FrameMinus: [line(open.frame + sign.minus)],
  FramePlus: [line(open.frame + sign.plus)],
  FrameVideo: [line('M72 24v208M24 72h208M184 24v208M24 184h208'), solid('M108 100v56l48-28z')],
  ImageExport: [line(open.image + sign.export), solid(circle(156, 96, 12))],
  MultipageFile: [library('Files')],
  PDFExport: [pdfTop.letters],
  PDFFile: [library('FilePdf')],
  PDFImport: [pdfTop.letters],
  PDFMultipageFile: [pdfTop.letters],
  ProductPlus: [line(open.parcel + sign.plus)],
  TemplateEdit: [line(`${open.template}M88 104v104${sign.edit}`)],
  TemplatePlus: [line(`${open.template}M88 104v104${sign.plus}`)],
  TemplateVideo: [line(open.template), solid('M168 152v80l64-40z')],
  TemplateVideoPlus: [line(open.template + sign.plus), solid('M64 132v48l40-24z')],
  VideoExport: [line(open.video + sign.export)],
  VideoPlus: [line(open.video + sign.plus)],
}
