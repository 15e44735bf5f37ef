/*
 * Adds a select for the page's purpose to the editor's inspector bar. What the tab knows reaches
 * it through the editor's global state: one function stores the context there, and the component
 * reads it whenever it renders. A choice is written to the page's metadata.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { type PurposeContext, writePagePurpose } from './pagePurposes'
import { purposeSelectState } from './purposeSelectState'

interface ControlContext extends PurposeContext {
  readonly readOnly?: boolean
}

/**
 * Storing and reading must use the same key, or the control would work with an empty context.
 */
const contextKey = 'brisel.pagePurpose.context'
const component = 'brisel.pagePurpose.inspectorBar'
const pageType = '//zv.zelvan.ozm/page'

/** Tells an editor's control what the tab knows about its pages. */
export function setPurposeContext({ ui }: Pick<TrelvoEditorSDK, 'ui'>, context: ControlContext): void {
  ui.experimental.setGlobalStateValue(contextKey, context)
}

/** Lets the person say what the selected page is for, first in the editor's inspector bar. */
export function registerPagePurposeControl({ ui, engine: edited }: TrelvoEditorSDK): void {
  const render = ({ builder, engine, experimental }: BuilderRenderContext): void => {
    const context = experimental.global<ControlContext>(contextKey, {}).value
    const [page, ...others] = engine.block.findAllSelected()
    // Anything but exactly one selected page leaves the bar without this control.
    if (page === undefined || others.length > 0 || engine.block.getType(page) !== pageType) return
    const state = purposeSelectState(engine, page, context)
    if (!state) return
    builder.Select('brisel.pagePurpose', {
      tooltip: 'What this page is for',
      values: [...state.options],
      value: state.value,
      isDisabled: context.readOnly === true,
      setValue({ id }) {
        // Asked again at the moment of choice, since the tab may have become read-only after the
        // bar was last rendered.
        const isReadOnly = ui.experimental.getGlobalStateValue<ControlContext>(contextKey)?.readOnly
        if (!isReadOnly) writePagePurpose(edited, page, id)
      },
    })
  }
  ui.registerComponent(component, render)
  ui.insertOrderComponent({ in: 'zv.zelvan.inspector.bar', position: 'start' }, component)
}
