/*
 * Provides the experimental items, which draw their children first and then push one finished node
 * for themselves. Menu and ButtonRow gather children with _pushChildren, while popovers go through
 * _drawPopover, which also hands the children a way to close it. Subclasses can reuse _drawPopover
 * and wrap its result in their own layout.
 */
import { Menu } from 'editor-kit/ui/design-system'
import { Fragment, type ReactNode } from 'react'
import { drawNodes, groupable } from '../BaseBuilder'
import { Builder } from '../Builder'
import type { BuilderNode } from '../BuilderRenderState'
import type { ExperimentalItems, PopoverItem } from '../itemProps'
import { ItemPopover, PopoverClosing } from '../items/ItemPopover'
import { ScrollFadeContainer } from '../items/ScrollFadeContainer'
import styles from './ExperimentalBuilder.module.css'

/** Items that every place has beside its own, and that may still change. */
export abstract class ExperimentalBuilder extends Builder {
  Menu(id: string, { children }: ExperimentalItems['Menu']): void {
    // The children come first because the menu counts as focusable only if at least one of them
    // is.
    const nodes = this._pushChildren('experimental.Menu', children)
    this._push({
      id,
      type: 'experimental.Menu',
      focusable: nodes.some(({ focusable }) => focusable),
      node: (
        <Menu.Container>
          {nodes.map(({ id, type, node }) =>
            type === 'Separator' ? (
              <Fragment key={id}>{node}</Fragment>
            ) : (
              <Menu.Item key={id} className={styles.menuItem}>
                {node}
              </Menu.Item>
            ),
          )}
        </Menu.Container>
      ),
    })
  }

  ButtonRow(id: string, { children, justifyContent = 'flex-start' }: ExperimentalItems['ButtonRow']): void {
    // Only groupable kinds stay in the row; other children are left out.
    const kept = this._keepKinds(this._pushChildren('experimental.ButtonRow', children), groupable, 'ButtonRow')
    this._push({
      id,
      type: 'experimental.ButtonRow',
      focusable: false,
      node: (
        <div className={styles.buttonRow} style={{ justifyContent }}>
          {drawNodes(kept)}
        </div>
      ),
    })
  }

  /**
   * A variant that is given wins. Otherwise the button is 'regular' inside a ButtonGroup and
   * 'plain' elsewhere, judged by the nesting before the popover's own children are collected.
   */
  Popover(id: string, item: PopoverItem): void {
    const node = this._drawPopover(id, 'experimental.Popover', {
      ...item,
      variant: item.variant ?? (this._currentNesting === 'ButtonGroup' ? 'regular' : 'plain'),
    })
    this._push({ id, type: 'experimental.Popover', focusable: !item.isDisabled, color: item.color, node })
  }

  /**
   * Pushes nothing by default; a place that can show previews overrides this.
   */
  MediaPreview(_id: string, _item: ExperimentalItems['MediaPreview']): void {
    this._printUnsupportedWarning('experimental.MediaPreview')
  }

  /** A button with what opens from it; `kind` tells the children where they are. */
  protected _drawPopover(id: string, kind: string, item: PopoverItem, button?: { centered?: boolean }): ReactNode {
    // Exists before the children are collected, since they receive its close function. The same
    // object then goes to ItemPopover, which ties the two together.
    const closing = new PopoverClosing()
    const { label, tooltip, children, placement, trailingIcon, ...others } = item
    // The row fields are taken out so that they don't reach the button. What remains is its look,
    // which the button argument can override.
    const { inputLabel, inputLabelPosition, suffix, labelAlignment, ...look } = others
    const nodes: readonly BuilderNode[] = this._collectChildren(kind, children, { close: closing.close })
    return (
      <ItemPopover
        button={{
          ...look,
          ...button,
          name: `${this.name}-Popover-${id}`,
          label: this._translateLabel(label),
          tooltip: this._translateLabel(tooltip),
        }}
        trailingIcon={trailingIcon}
        closing={closing}
        nodes={nodes}
        placement={placement}
      >
        <ScrollFadeContainer className={styles.popoverContent}>{drawNodes(nodes)}</ScrollFadeContainer>
      </ItemPopover>
    )
  }
}
