/*
 * Registers the components that a clip's menu can be composed of: one for each entry of
 * `clipMenuItems`, and a generic one for buttons declared from outside. Both kinds share the
 * prefix, under which the menu's order refers to them.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import { ClipMenuItem, clipMenuItems } from './clipMenuItems'

const prefix = 'zv.zelvan.video.clip.menu'

interface ClipMenuAction {
  readonly key?: string
  readonly label?: string
  readonly icon?: string
  readonly onClick?: () => unknown
  readonly isDisabled?: boolean
  readonly close?: () => void
}

/** An item of somebody's own. */
function ClipMenuActionItem({ builder, payload }: BuilderRenderContext): void {
  // The payload comes from whoever wrote the order, so the key is checked at run time; an empty
  // one is refused too.
  const { key, label, icon, onClick, isDisabled, close } = payload as ClipMenuAction
  if (!key) throw new Error(`The "key" property is required for the "${prefix}.action" component.`)
  builder.Button(`zv.zelvan.${key}.clipMenu`, {
    label,
    icon,
    isDisabled,
    variant: 'plain',
    // Unlike the built-in items, this one closes the menu after its work has ended, and does so
    // even if that work failed.
    async onClick() {
      try {
        await onClick?.()
      } catch {
        // Whoever declared the item tells of its failures.
      }
      close?.()
    },
  })
}

/** Makes known what the menu of a clip on the timeline can hold. */
export function registerVideoClipMenuComponents({ ui }: EditorObject, store: UserInterfaceStore): void {
  // The entry `caption.merge`, for example, becomes `zv.zelvan.video.clip.menu.caption.merge`.
  for (const [name, spec] of Object.entries(clipMenuItems))
    store.unstable_registerViewComponent(`${prefix}.${name}`, () => <ClipMenuItem spec={spec} />)
  ui.registerComponent(`${prefix}.action`, ClipMenuActionItem)
}
