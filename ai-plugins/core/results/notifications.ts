import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { ErrorContext, NotificationDeclaration, ProviderNotifications, SuccessContext } from '../contract'

/** Shows what a provider wants to be said of a failure. Answers whether it says anything. */
export const showErrorNotification = (
  trelvo: EditorObject,
  notifications: ProviderNotifications | undefined,
  getContext: () => ErrorContext,
): boolean => show(trelvo, 'error', notifications?.error, getContext, 'common.ai-generation.failed')

export const showSuccessNotification = (
  trelvo: EditorObject,
  notifications: ProviderNotifications | undefined,
  getContext: () => SuccessContext,
): boolean => show(trelvo, 'success', notifications?.success, getContext, 'common.ai-generation.success')

/**
 * The context is made anew for each use: a click sees the input of its own moment. A declaration that fails says nothing, and changes
 * nothing about how the run ended.
 */
function show<Context>(
  { ui }: EditorObject,
  type: 'error' | 'success',
  declaration: NotificationDeclaration<Context> | undefined,
  getContext: () => Context,
  usualMessage: string,
): boolean {
  const read = <Value>(value: Value | ((context: Context) => Value)): Value =>
    typeof value === 'function' ? (value as (context: Context) => Value)(getContext()) : value
  try {
    if (!declaration || !read(declaration.show)) return false
    const { message = usualMessage, action, duration } = declaration
    ui.showNotification({
      type,
      message: read(message),
      ...(action && { action: { label: read(action.label), onClick: () => action.onClick(getContext()) } }),
      ...(duration && { duration }),
    })
    return true
  } catch (error) {
    console.error(error)
    return false
  }
}
