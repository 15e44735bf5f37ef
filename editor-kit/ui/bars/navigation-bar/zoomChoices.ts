/*
 * Works out the zoom choices from the engine's state at the time of the call: what each is called,
 * what it runs and whether it can be used. Nothing is kept, so the caller has to ask again after a
 * change.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { Translate } from 'editor-kit/ui/translations'

export interface ZoomChoice {
  readonly label: string
  readonly run: () => unknown
  readonly keys?: string
  readonly isDisabled?: boolean
  readonly isChecked?: boolean
}

/**
 * 3200% and 12.5%. At these the steps in and out are disabled.
 */
const [nearest, farthest] = [32, 0.125]
const animated = { animate: true }
const still = { animate: false }

/** The ways to come nearer to the design or to step back from it, in the groups of their menu. */
export function zoomChoices(
  { scene, block }: TrelvoEngine,
  root: BlockId,
  actions: EditorObject['actions'],
  t: Translate,
) {
  // Taken per CSS pixel: a level of 2 on a display with a pixel ratio of 2 gives 1, shown as 100%.
  const zoom = scene.getZoomLevel() / devicePixelRatio
  const isAutoFit = scene.isZoomAutoFitEnabled(root)
  const zoomIn: ZoomChoice = {
    label: t('component.zoom.in'),
    run: () => actions.run('zoom.in', animated),
    isDisabled: zoom >= nearest,
  }
  const zoomOut: ZoomChoice = {
    label: t('component.zoom.out'),
    run: () => actions.run('zoom.out', animated),
    isDisabled: zoom <= farthest,
  }
  // Takes a percentage and passes on a factor, so 50 becomes 0.5.
  const to = (percentage: number, keys?: string): ZoomChoice => ({
    label: t('component.zoom.to', { percentage }),
    run: () => actions.run('zoom.toLevel', percentage / 100, still),
    keys,
  })
  const groups: readonly (readonly ZoomChoice[])[] = [
    [
      {
        label: t('component.zoom.autoFit'),
        run: () => actions.run('zoom.toPage', { page: 'current', autoFit: true, ...still }),
        isChecked: isAutoFit,
      },
    ],
    [
      {
        label: t('component.zoom.fitPage'),
        // Without a current page this does nothing.
        run: () => scene.getCurrentPage() !== null && actions.run('zoom.toPage', still),
      },
      {
        label: t('component.zoom.fitSelection'),
        // Needs exactly one selected block; none or several disable it.
        run: () => actions.run('zoom.toSelection', { ...still, padding: 40 }),
        isDisabled: block.findAllSelected().length !== 1,
      },
    ],
    [to(200), to(100, 'shift+2'), to(50)],
    [
      { ...zoomIn, keys: '+' },
      { ...zoomOut, keys: '-' },
    ],
  ]
  // Rounded for display only: 0.125 reads as 13%.
  return { zoomIn, zoomOut, groups, now: isAutoFit ? t('component.zoom.label.auto') : `${Math.round(100 * zoom)}%` }
}
