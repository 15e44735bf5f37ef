import type { CanvasOperations, EditorOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { type CameraOperations, needScene } from '../scenes'

type CanvasPart = CanvasOperations &
  CameraOperations &
  Pick<
    EditorOperations,
    Extract<
      keyof EditorOperations,
      | `getCursor${string}`
      | `getTextCursor${string}`
      | `${string}Vector${string}`
      | `${string}MovementConstraint`
      | 'unstable_isInteractionHappening'
    >
  > &
  Pick<NativeEngine, 'setContext'>

/** What a page sends frame by frame, and whenever a person touches its canvas. */
const unheard = [
  'ozm/editor/setAbsoluteCropTranslation',
  'ozm/inputs/drag',
  'ozm/inputs/keyboardkey',
  'ozm/inputs/mousebutton',
  'ozm/inputs/mousemove',
  'ozm/inputs/touchpan',
  'ozm/inputs/touchpinch',
  'ozm/inputs/touchrotate',
  'ozm/text/compositionEnd',
  'ozm/text/compositionStart',
  'ozm/text/compositionUpdate',
  'ozm/text/selectAllText',
]

/** Camera, pointer and cursor: kept values, as long as there is no canvas to look at. */
export function canvasOperations(engine: Engine): CanvasPart {
  const { answers, blocks, commands, tasks } = engine
  let insets: readonly [number, number, number, number] = [0, 0, 0, 0]
  const no = () => false
  const nothing = () => {}
  const nowhere = () => ({ start: 0, end: 0 })
  const none = { x: 0, y: 0 }

  commands.add({
    'ozm/render': () => engine.screen.ask(),
    'trelvo/clampCameraAndRender': () => {
      engine.screen.ask()
      return { sceneSize: none, scrollPercentage: none }
    },
    ...Object.fromEntries(unheard.map((name) => [name, nothing])),
  })

  return {
    mouseWheel: no,
    getDragPreviewSource: () => undefined,
    getPendingLongPressBlock: () => undefined,
    cancelDragToSwapFills: nothing,
    unstable_isTextCursorInCompositionRange: no,
    unstable_getCursorPosition: nowhere,
    unstable_getCompositionRange: nowhere,
    getCursorType: () => 'Arrow',
    getCursorRotation: () => 0,
    getTextCursorPositionInScreenSpaceX: () => 0,
    getTextCursorPositionInScreenSpaceY: () => 0,
    hasSelectedVectorNode: no,
    hasSelectedVectorControlPoint: no,
    getVectorEditAddMode: no,
    getVectorEditBendMode: no,
    getVectorEditDeleteMode: no,
    setZoomLevel: (_scene, zoomLevel) => {
      if (engine.camera) blocks.write(engine.camera, 'zoomLevel', zoomLevel)
    },
    zoomToBlock: (_id, _left, _top, _right, _bottom, done) => tasks.start('zoomToBlock', done, nothing),
    zoomToBlockWithAnimation: (_id, _left, _top, _right, _bottom, _duration, _easing, _interruptible, done) =>
      queueMicrotask(done),
    ...answers.results({
      setContext: (target) => {
        const { graphics } = engine.screen
        if (target === '') graphics.detach()
        else graphics.attach()
      },
      unstable_isInteractionHappening: no,
      setMovementConstraint: nothing,
      getMovementConstraint: () => -1,
      removeMovementConstraint: nothing,
      setVectorEditAddMode: nothing,
      setVectorEditBendMode: nothing,
      setVectorEditDeleteMode: nothing,
      getSelectedVectorNodeMirrorMode: () => 0,
      setSelectedVectorNodeMirrorMode: nothing,
      addVectorNode: nothing,
      deleteVectorNode: nothing,
      deleteSelectedVectorControlPoints: nothing,
      toggleSelectedVectorNodeSmooth: nothing,
      getZoomLevel: (id) => (needScene(engine, id) && engine.camera?.values.zoomLevel) || 1,
      enableZoomAutoFit: nothing,
      disableZoomAutoFit: nothing,
      isZoomAutoFitEnabled: no,
      unstable_enableCameraPositionClamping: nothing,
      unstable_disableCameraPositionClamping: nothing,
      unstable_isCameraPositionClampingEnabled: no,
      unstable_enableCameraZoomClamping: nothing,
      unstable_disableCameraZoomClamping: nothing,
      unstable_isCameraZoomClampingEnabled: no,
      setSafeAreaInsets: (left, top, right, bottom) => {
        insets = [left, top, right, bottom]
      },
      getSafeAreaInsets: () => insets,
    }),
    ...answers.resultLists({
      findNearestToViewPortCenterByType: (_scene, type) => engine.order.ofType(type).map(({ id }) => id),
      findNearestToViewPortCenterByKind: (_scene, kind) =>
        engine.order.all().flatMap(({ id, values }) => (values.kind === kind ? [id] : [])),
    }),
  }
}
