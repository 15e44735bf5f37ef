/*
 * Lists behaviour that was once always there, each entry with the version that made it a matter of
 * configuration and the calls that bring it back. `declareCompatibility` runs `restore` for the
 * entries whose `since` is newer than the declared version.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** Something that older configurations count on without switching it on. */
interface Backfill {
  /** The version that first asked for it. */
  readonly since: string
  readonly description: string
  restore(trelvo: EditorObject): void
}

const controlsBar = 'zv.zelvan.video.timeline.controls.bar'

/**
 * An `undefined` stands for a spacer, so these nine entries give seven controls in three groups.
 */
const controls = ['background', 'split', undefined, 'playbackInfo', 'playPause', 'loop', undefined, 'zoom', 'toggle']
const controlsOrder = controls.map((name) => (name ? `zv.zelvan.video.timeline.${name}` : 'zv.zelvan.spacer'))

/** Ordered by version. */
export const editorConfigBackfills: Readonly<Record<string, Backfill>> = {
  videoTimelineControlsBar: {
    since: '1.82.0',
    description: 'The controls above the timeline were fixed, and the menu of its clips was always there.',
    restore({ feature, ui }) {
      feature.enable([controlsBar, 'zv.zelvan.video.timeline.clip.menu'])
      // Passes a fresh array, because the list is shared by all editors on the page.
      ui.setComponentOrder({ in: controlsBar }, [...controlsOrder])
    },
  },
  dragAndDropAsset: {
    since: '1.83.0',
    description: 'Assets could always be dragged out of the library.',
    restore: ({ feature }) => feature.enable('zv.zelvan.dragAndDrop.asset'),
  },
}
