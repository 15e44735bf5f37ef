import { Button, type ButtonProps } from 'editor-kit/ui/design-system'
import { type EditorController, type EditorObject, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useExperimentalUserInterfaceStore } from 'editor-kit/ui/stores'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type ActionStatus, idle, statusKey } from './actionStatus'

interface Operation {
  readonly name: string
  readonly testId: string
  readonly label: TranslationKey
  readonly icon: string
  readonly run: (trelvo: EditorObject, facade: EditorController) => Promise<unknown>
  /** Not while the design is only tried. */
  readonly isHiddenInPreview?: true
}

const load =
  (format?: 'archive'): Operation['run'] =>
  async ({ actions }, facade) => {
    await actions.run('importScene', format ? { format } : {})
    facade.getUIEventEmitter().emit('action.scene.load')
  }

const operations = {
  saveScene: {
    name: 'saveScene',
    testId: 'tb-saveScene',
    label: 'component.fileOperation.save',
    icon: '@zelvan/Save',
    run: ({ actions }) => actions.run('saveScene'),
    isHiddenInPreview: true,
  },
  exportImage: {
    name: 'onExport_image/png',
    testId: 'tb-exportImageScene',
    label: 'component.fileOperation.exportImage',
    icon: '@zelvan/Image',
    run: ({ actions }) => actions.run('exportDesign', { mimeType: 'image/png' }),
  },
  exportPDF: {
    name: 'onExport_application/pdf',
    testId: 'tb-exportPDFScene',
    label: 'component.fileOperation.exportPDF',
    icon: '@zelvan/Image',
    run: ({ actions, utils }) =>
      actions.run('exportDesign', { mimeType: 'application/pdf', ...utils.getPrintMarkExportOptions() }),
  },
  exportVideo: {
    name: 'onVideoExport',
    testId: 'tb-exportVideoScene',
    label: 'component.fileOperation.exportVideo',
    icon: '@zelvan/Video',
    async run({ actions }) {
      // What can't be done says why in a dialog of its own.
      const canEncode = await actions.run('video.encode.checkSupport')
      if (canEncode) await actions.run('exportDesign', { mimeType: 'video/mp4' })
    },
  },
  shareScene: {
    name: 'shareScene',
    testId: 'tb-shareScene',
    label: 'component.fileOperation.share',
    icon: '@zelvan/Share',
    run: ({ actions }) => actions.run('shareScene'),
  },
  exportScene: {
    name: 'exportScene',
    testId: 'tb-exportScene',
    label: 'component.fileOperation.exportScene',
    icon: '@zelvan/Download',
    run: ({ actions }) => actions.run('exportScene', { format: 'scene' }),
  },
  exportArchive: {
    name: 'exportArchive',
    testId: 'tb-exportArchive',
    label: 'component.fileOperation.archiveScene',
    icon: '@zelvan/Download',
    run: ({ actions }) => actions.run('exportScene', { format: 'archive' }),
  },
  importScene: {
    name: 'importScene',
    testId: 'tb-importScene',
    label: 'component.fileOperation.import',
    icon: '@zelvan/Upload',
    run: load(),
    isHiddenInPreview: true,
  },
  importArchive: {
    name: 'importArchive',
    testId: 'tb-importArchive',
    label: 'component.fileOperation.importArchive',
    icon: '@zelvan/Upload',
    run: load('archive'),
    isHiddenInPreview: true,
  },
} as const satisfies Record<string, Operation>

interface ButtonEntry extends Pick<ButtonProps, 'variant' | 'color' | 'isLoading' | 'isDisabled'> {
  readonly label?: string
  readonly icon?: string
  readonly onClick?: () => unknown
  readonly close?: () => void
}

interface Props extends ButtonEntry {
  readonly id: string
  readonly operation: Operation
}

/** A button for a file, of which one works at a time. */
const FileButton = observer(function FileButton({ id, operation, ...entry }: Props) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const { globalState } = useExperimentalUserInterfaceStore()
  const status = (globalState.get(statusKey) as ActionStatus | undefined) ?? idle
  const setStatus = (next: ActionStatus['status']) =>
    trelvo.ui.experimental.setGlobalStateValue(statusKey, { status: next, action: id })
  if (operation.isHiddenInPreview && facade.roles.previewRole !== null) return null
  const run = async () => {
    setStatus('loading')
    try {
      await (entry.onClick ? entry.onClick() : operation.run(trelvo, facade))
      setStatus('success')
    } catch (error) {
      setStatus('failed')
      throw error
    } finally {
      entry.close?.()
    }
  }
  const isWorking = status.status === 'loading'
  return (
    <Button
      name={operation.name}
      data-cy={operation.testId}
      variant={entry.variant ?? 'plain'}
      color={entry.color}
      icon={entry.icon ?? operation.icon}
      isLoading={entry.isLoading || (isWorking && status.action === id)}
      isDisabled={entry.isDisabled || isWorking}
      onClick={() => void run()}
    >
      {entry.label ? t([entry.label as TranslationKey], { defaultValue: entry.label }) : t(operation.label)}
    </Button>
  )
})

const fileButton = (id: string, operation: Operation) => (entry: ButtonEntry) => (
  <FileButton {...entry} id={id} operation={operation} />
)

/** By ids without `zv.zelvan.` and `.navigationBar`. */
export const fileOperations = Object.fromEntries(
  Object.entries(operations).map(([name, operation]) => [
    name,
    fileButton(`zv.zelvan.${name}.navigationBar`, operation),
  ]),
)
