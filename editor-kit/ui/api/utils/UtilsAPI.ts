import type { EditorController, EditorObject } from 'editor-kit/ui/editor-context'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import { type ViewportPadding, viewportPadding } from './viewportPadding'

declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly utils: UtilsAPI
  }
}

/** What hosts and actions need around a design: files in and out, names, dialogs and measures. */
export class UtilsAPI {
  constructor(
    private readonly editor: EditorObject,
    private readonly controller: EditorController,
    private readonly userInterfaceStore: UserInterfaceStore,
  ) {}

  /** The view's size is given in device pixels, and is that of the camera by default. */
  calculateViewportPadding(width?: number, height?: number): ViewportPadding {
    const { block, editor } = this.editor.engine
    const [camera] = block.findByType('camera')
    return viewportPadding(
      {
        width: width ?? block.getFloat(camera, 'camera/resolution/width'),
        height: height ?? block.getFloat(camera, 'camera/resolution/height'),
        insets: editor.getSafeAreaInsets(),
        pixelRatio: devicePixelRatio,
        inspectorBarHeight: this.userInterfaceStore.inspectorBarHeight,
      },
      this.controller.roles.effectiveRole,
    )
  }
}
