/*
 * Declares the canvas menu entries that are described with a builder instead of being React
 * components. Each render function first checks features, permissions and the selection, and
 * returns without calling the builder if the entry has no place. The facade passed in is shared by
 * all of them, for the role, the events and the log. `action` differs from the rest: its label,
 * icon and click come from the payload.
 */
import { messageOf } from 'basics/words'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import {
  type BuilderRenderContext,
  isTransformLockedInPage,
  replacePanelId,
  roleHasPermission,
} from 'editor-kit/ui/frame'
import type { OrderEntry } from 'editor-kit/ui/stores'

/**
 * What the options menu holds unless its payload names other children.
 */
const defaultOptions = [
  'zv.zelvan.flipX.canvasMenu',
  'zv.zelvan.flipY.canvasMenu',
  'zv.zelvan.separator',
  'zv.zelvan.copy.canvasMenu',
  'zv.zelvan.paste.canvasMenu',
]

/**
 * All optional by type, because the payload comes from whoever sets the order; `key` is checked
 * when the button is drawn.
 */
interface ActionPayload {
  readonly key?: string
  readonly label?: string
  readonly icon?: string
  readonly shortcut?: string
  readonly onClick?: () => unknown
  readonly isDisabled?: boolean
  readonly variant?: 'regular' | 'plain'
}

/**
 * `action` holds the key of the button that is running or has failed, and is `null` while idle.
 */
interface ActionStatus {
  readonly status: 'idle' | 'loading' | 'failed'
  readonly action: string | null
}

type Render<Payload = Record<string, unknown>> = (context: BuilderRenderContext<Payload>) => void

/** Of the menu beside a selected block, what is declared with a builder; by the ids without `zv.zelvan.` and `.canvasMenu`. */
export function menuItems(facade: EngineFacade) {
  // Takes the axis first and gives the render function, so both flip entries share the same rules.
  const flip =
    (axis: 'X' | 'Y'): Render =>
    ({ builder, engine, trelvo }) => {
      const { block } = engine
      const selected = block.findAllSelected()
      const canFlip = (id: number) =>
        !isPageBlock(engine, id) && block.isAllowedByScope(id, 'layer/flip') && !isTransformLockedInPage(engine, id)
      // One page, one block without the scope or one that its page holds in place hides the button
      // for the whole selection.
      if (!trelvo.feature.isEnabled('zv.zelvan.transform.flip') || !selected.every(canFlip)) return
      const isHorizontal = axis === 'X'
      builder.Button(`zv.zelvan.flip${axis}.canvasMenu.button`, {
        icon: isHorizontal ? '@zelvan/FlipHorizontal' : '@zelvan/FlipVertical',
        label: isHorizontal ? 'property.flip.x' : 'property.flip.y',
        variant: 'plain',
        onClick() {
          for (const id of selected) {
            // Each block is turned from its own state: of two blocks, one flipped and one not, the
            // first ends unflipped and the second flipped.
            if (isHorizontal) block.setFlipHorizontal(id, !block.getFlipHorizontal(id))
            else block.setFlipVertical(id, !block.getFlipVertical(id))
          }
          // Once for the whole selection, after the last block has changed.
          facade.getUIEventEmitter().emit('action.property.update')
        },
      })
    }

  // A function and not a value, so that the role is read at each render and not once at
  // registration.
  const mayManagePages = () => roleHasPermission(facade.roles.effectiveRole, 'editor/managePages')

  return {
    options: ({ builder, engine, trelvo, payload: { children = defaultOptions } }) => {
      const { feature } = trelvo
      // One of the two features is enough, since flipping needs the first and copy and paste the
      // second.
      const isOffered = feature.isEnabled('zv.zelvan.transform.flip') || feature.isEnabled('zv.zelvan.duplicate')
      if (engine.block.findAllSelected().length === 0 || !isOffered) return
      builder.Dropdown('canvas-action-options', {
        icon: '@zelvan/MoreOptionsHorizontal',
        variant: 'plain',
        tooltip: 'input.options.description',
        showIndicator: false,
        children: children as readonly OrderEntry[],
      })
    },
    flipX: flip('X'),
    flipY: flip('Y'),
    copy: ({ builder, engine, trelvo }) => {
      const { block } = engine
      // Pages ask for more than other blocks: the scope and also a role that may manage pages.
      const canCopy = (id: number) =>
        block.isAllowedByScope(id, 'lifecycle/duplicate') && (!isPageBlock(engine, id) || mayManagePages())
      if (!trelvo.feature.isEnabled('zv.zelvan.duplicate') || !block.findAllSelected().every(canCopy)) return
      builder.Button('zv.zelvan.copy.canvasMenu.button', {
        icon: '@zelvan/Copy',
        label: 'action.block.copy',
        shortcut: 'Meta+C',
        variant: 'plain',
        onClick: () => void trelvo.actions.run('copy'),
      })
    },
    paste: ({ builder, trelvo }) => {
      // Looks at the feature alone, as pasting doesn't depend on what is selected.
      if (!trelvo.feature.isEnabled('zv.zelvan.duplicate')) return
      builder.Button('zv.zelvan.paste.canvasMenu.button', {
        icon: '@zelvan/Paste',
        label: 'action.block.paste',
        shortcut: 'Meta+V',
        variant: 'plain',
        onClick: () => void trelvo.actions.run('paste'),
      })
    },
    'text.styles': ({ builder, engine, trelvo: { feature, ui } }) => {
      const [first] = engine.block.findAllSelected()
      if (first === undefined || !engine.block.isValid(first)) return
      const intents: Readonly<Record<string, string>> = {
        '//zv.zelvan.ozm/text': 'textStyle',
        '//zv.zelvan.ozm/caption': 'captionStyle',
      }
      // Other block types find no intent here, and the missing intent hides the button below.
      const payload = { replaceIntent: intents[engine.block.getType(first)] }
      const isOffered = payload.replaceIntent && feature.isEnabled('zv.zelvan.text.styles')
      if (!isOffered || !engine.block.isAllowedByScope(first, 'text/character')) return
      // Compared with the payload, so the library opened for another purpose doesn't make this
      // button look pressed.
      const isActive = ui.isPanelOpen(replacePanelId, { payload })
      builder.Button('zv.zelvan.text.styles', {
        label: 'input.styles.label',
        icon: '@zelvan/Appearance',
        variant: 'plain',
        isActive,
        onClick: () => (isActive ? ui.closePanel(replacePanelId) : ui.openPanel(replacePanelId, { payload })),
      })
    },
    action: ({ builder, experimental, payload }) => {
      const { key, onClick, isDisabled, variant = 'plain', label = '', icon, shortcut } = payload as ActionPayload
      // The key becomes part of the button's id and marks the running action, so a payload without
      // one is refused at once.
      if (!key) throw new Error('The "key" property is required for the "zv.zelvan.action.canvasMenu" component.')
      // The id of this state doesn't contain the button's `key`, so all action buttons share it:
      // while one of them is loading, the others are disabled too.
      const state = experimental.global<ActionStatus>('zv.zelvan.actions.canvasMenu.status', {
        status: 'idle',
        action: null,
      })
      builder.Button(`zv.zelvan.${key}.canvasMenu`, {
        label,
        icon,
        shortcut,
        variant,
        isDisabled: isDisabled || state.value.status === 'loading',
        onClick: async () => {
          if (!onClick) return
          // Set before the call, so that the buttons are blocked for as long as a slow action
          // runs.
          state.setValue({ status: 'loading', action: key })
          try {
            await onClick()
            state.setValue({ status: 'idle', action: null })
          } catch (error) {
            // A failure ends in the log and isn't thrown further. `failed` doesn't disable the
            // button, so the action can be tried again.
            facade.log(messageOf(error), 'Error')
            state.setValue({ status: 'failed', action: key })
          }
        },
      })
    },
  } satisfies Record<string, Render>
}
