/**
 * Maps the feature ids of former times to those in use now. The table leaves out the shared
 * prefix, which the map below puts before both sides: `navigationBar` becomes
 * `zv.zelvan.navigationBar` and leads to `zv.zelvan.navigation.bar`. A lookup matches whole ids,
 * so `video.controls` does not cover `video.controls.loop`, which needs its own line. No new id is
 * also a former one, so one lookup is enough.
 */
const renamed = {
  navigationBar: 'navigation.bar',
  'navigate.back': 'navigation.back',
  'navigate.close': 'navigation.close',
  'navigate.undoRedo': 'navigation.undoRedo',
  'navigate.zoom': 'navigation.zoom',
  'navigate.actions': 'navigation.actions',
  videoTimeline: 'video.timeline',
  inspectorBar: 'inspector.bar',
  inspectorToggle: 'inspector.toggle',
  canvasBar: 'canvas.bar',
  canvasMenu: 'canvas.menu',
  assetLibrary: 'library.panel',
  'video.clips': 'video.timeline.clips',
  'video.overlays': 'video.timeline.overlays',
  'video.audio': 'video.timeline.audio',
  'video.addClip': 'video.timeline.addClip',
  'video.controls': 'video.timeline.controls',
  'video.controls.toggle': 'video.timeline.controls.toggle',
  'video.controls.background': 'video.timeline.controls.background',
  'video.controls.playback': 'video.timeline.controls.playback',
  'video.controls.loop': 'video.timeline.controls.loop',
  'video.controls.split': 'video.timeline.controls.split',
  'video.controls.timelineZoom': 'video.timeline.controls.timelineZoom',
}

/** What features were once called, and are called now. */
export const deprecatedFeatureIds: ReadonlyMap<string, string> = new Map(
  Object.entries(renamed).map(([former, current]) => [`zv.zelvan.${former}`, `zv.zelvan.${current}`]),
)
