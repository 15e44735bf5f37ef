/*
 * Offers saving, exporting, sharing and importing as buttons, each described by a row of
 * `operations` and drawn by the same `FileButton`. A click runs the entry's own `onClick` or else
 * the row's `run`, which goes through the editor's actions. Progress is written to the same global
 * status that the declared actions of the bar use, so these buttons and those wait for each other.
 * Video export has a component of its own, which can refuse where the browser is unable to encode.
 */
import type { SceneMode } from 'editor-kit/module'
import { exportErrorMessages } from 'editor-kit/ui/api'
import { Button, type ButtonProps } from 'editor-kit/ui/design-system'
import { type EditorObject, type EngineFacade, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, useLegacySceneModeChecks } from 'editor-kit/ui/frame'
import { useExperimentalUserInterfaceStore } from 'editor-kit/ui/stores'
import { type Translate, type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { type ActionStatus, idle, statusKey } from './actionStatus'
import { useVideoEncodeSupport } from './videoEncodeSupport'

interface Operation {
  /**
   * Name and test id only end up on the button. The id it is registered under comes from its key
   * in `operations`.
   */
  readonly name: string
  readonly testId: string
  readonly label: TranslationKey
  readonly icon: string
  /**
   * Gets the translator handed in, because it runs on a click, where hooks can't be called.
   */
  readonly run: (trelvo: EditorObject, facade: EngineFacade, t: Translate) => Promise<unknown>
  /** Not while the design is only tried. */
  readonly isHiddenInPreview?: true
  /** Where scenes still are either pictures or videos. */
  readonly legacyMode?: SceneMode
}

/**
 * The event follows only a successful import; if the action fails, the error passes straight to
 * the button that ran it.
 */
const load =
  (format?: 'archive'): Operation['run'] =>
  async ({ actions }, facade) => {
    await actions.run('importScene', format ? { format } : {})
    facade.getUIEventEmitter().emit('action.scene.load')
  }

/**
 * `satisfies` checks each row against `Operation` yet keeps the exact keys, so
 * `operations.exportVideo` below is known to exist.
 */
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
    legacyMode: 'Design',
  },
  exportPDF: {
    name: 'onExport_application/pdf',
    testId: 'tb-exportPDFScene',
    label: 'component.fileOperation.exportPDF',
    icon: '@zelvan/Image',
    // The print mark options are fetched at the click, so they are those of that moment.
    run: ({ actions, utils }) =>
      actions.run('exportDesign', { mimeType: 'application/pdf', ...utils.getPrintMarkExportOptions() }),
    legacyMode: 'Design',
  },
  exportVideo: {
    name: 'onVideoExport',
    testId: 'tb-exportVideoScene',
    label: 'component.fileOperation.exportVideo',
    icon: '@zelvan/Video',
    run: ({ actions }) => actions.run('exportDesign', { mimeType: 'video/mp4' }),
    legacyMode: 'Video',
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
    // Explains its failure in a dialog of its own, then throws the error on. Without that the
    // button would take the export for done and set the status to `success`.
    async run({ actions, ui }, _, t) {
      try {
        await actions.run('exportScene', { format: 'archive' })
      } catch (error) {
        ui.showDialog({
          type: 'error',
          content: { title: 'dialog.export.error.title', message: exportErrorMessages(error, t) },
          actions: { label: 'common.close', onClick: ({ id }) => ui.closeDialog(id) },
          clickOutsideToClose: true,
        })
        throw error
      }
    },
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
  /**
   * Called once the work has settled, or right after a refusal.
   */
  readonly close?: () => void
}

interface Props extends ButtonEntry {
  readonly id: string
  readonly operation: Operation
  /** Says why it can't be done, in place of doing it. */
  readonly refuse?: () => void
}

/** A button for a file, of which one works at a time. */
const FileButton = followsDesign<Props>(function FileButton({ engine, id, operation, refuse, ...entry }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const hasLegacyModes = useLegacySceneModeChecks()
  const { globalState } = useExperimentalUserInterfaceStore()
  // `idle` stands in as long as no status has been set.
  const status = (globalState.get(statusKey) as ActionStatus | undefined) ?? idle
  const { isHiddenInPreview, legacyMode } = operation
  const mode = hasLegacyModes && engine.scene.get() !== null ? engine.scene.getMode() : null
  // Hides a row only if both modes are known and differ: a `Video` scene has no PDF export, while
  // sharing, which names no mode, stays in both.
  const isOfOtherMode = legacyMode && mode && mode !== legacyMode
  if (isOfOtherMode || (isHiddenInPreview && facade.roles.previewRole !== null)) return null

  // Records the full id, such as `zv.zelvan.saveScene.navigationBar`, where the declared actions
  // record their bare key. Only the button with the very same id shows as loading.
  const setStatus = (next: ActionStatus['status']) =>
    trelvo.ui.experimental.setGlobalStateValue(statusKey, { status: next, action: id })
  const run = async () => {
    setStatus('loading')
    try {
      // An `onClick` of the entry replaces the operation entirely, with its event or dialog.
      await (entry.onClick ? entry.onClick() : operation.run(trelvo, facade, t))
      setStatus('success')
    } catch (error) {
      setStatus('failed')
      throw error
    } finally {
      // Comes after success and failure alike, and not before, so whatever holds the button stays
      // open while it shows as loading.
      entry.close?.()
    }
  }
  // Work by any button that shares the status disables this one; the spinner also needs the
  // matching id.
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
      onClick={() => {
        // A refusal leaves the status untouched, so no other button is held up by it.
        if (!refuse) return void run()
        refuse()
        entry.close?.()
      }}
    >
      {entry.label ? t([entry.label as TranslationKey], { defaultValue: entry.label }) : t(operation.label)}
    </Button>
  )
})

/**
 * Must follow the pattern used at registration in `index.ts`, as the global status is compared by
 * this id.
 */
const idOf = (name: string) => `zv.zelvan.${name}.navigationBar`

/**
 * A component of its own because it needs a hook for the encoding support. It is spread after the
 * generated buttons and so takes the place of the plain one of the same name.
 */
function ExportVideoButton(entry: ButtonEntry) {
  const trelvo = useEditorSDK()
  // Only a definite no counts. While the check hasn't begun or is still running, a click starts
  // the export.
  const isUnsupported = useVideoEncodeSupport().status === 'unsupported'
  // The button stays clickable so that it can say why. The action is run here without the `dialog:
  // false` that the check in `videoEncodeSupport.ts` passes.
  const refuse = isUnsupported ? () => void trelvo.actions.run('video.encode.checkSupport') : undefined
  return <FileButton {...entry} id={idOf('exportVideo')} operation={operations.exportVideo} refuse={refuse} />
}

/** By ids without `zv.zelvan.` and `.navigationBar`. */
export const fileOperations = {
  ...Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [
      name,
      (entry: ButtonEntry) => <FileButton {...entry} id={idOf(name)} operation={operation} />,
    ]),
  ),
  exportVideo: ExportVideoButton,
}
