/*
 * Defines the builders that turn declared items into React nodes for the canvas bars, the
 * inspector bar, the navigation bar and context menus. Each method pushes an entry with an id, a
 * type, a focusable flag and a node; what isn't overridden comes from BaseBuilder. The three bars
 * share a compact select, and context menus draw a button as a menu item. The experimental
 * builders only add a name to their base class.
 */
import { Button, ConditionalTooltip, Menu } from 'editor-kit/ui/design-system'
import { BaseBuilder } from '../../builders/BaseBuilder'
import { ExperimentalBuilder } from '../../builders/experimental/ExperimentalBuilder'
import type { ButtonItem, SelectItem } from '../../builders/itemProps'
import { BuilderSelect } from '../../builders/items/BuilderSelect'
import { CustomIcon } from '../../custom-icon'
import { EditorHeading } from '../../editor-config'
import styles from './NavigationBarBuilder.module.css'

// Each bar shows declared items in its own way. What isn't said here is as in every place.

abstract class BarBuilder extends BaseBuilder {
  /**
   * A disabled select is pushed as not focusable, but it is still drawn. The nesting is read at
   * the moment of the call, so a select declared within a button group is told so.
   */
  Select(id: string, item: SelectItem): void {
    this._push({
      id,
      type: 'Select',
      focusable: !item.isDisabled,
      node: (
        <BuilderSelect
          {...item}
          id={id}
          builderName={this.name}
          compact
          insideButtonGroup={this._currentNesting === 'ButtonGroup'}
          translateLabel={(label) => this._translateLabel(label)}
        />
      ),
    })
  }
}

export class CanvasBarBuilder extends BarBuilder {
  protected readonly _name: string = 'CanvasBarBuilder'
}

export class InspectorBarBuilder extends BarBuilder {
  protected readonly _name: string = 'InspectorBarBuilder'
}

export class NavigationBarBuilder extends BarBuilder {
  protected readonly _name: string = 'NavigationBarBuilder'

  /**
   * Only this bar builder adds headings. It renders a level 1 heading and takes no focus, as there
   * is nothing to operate.
   */
  Heading(id: string, { content }: { readonly content: string }): void {
    this._push({
      id,
      type: 'Heading',
      focusable: false,
      node: (
        <EditorHeading level={1} className={styles.heading}>
          {this._translateLabel(content)}
        </EditorHeading>
      ),
    })
  }
}

/** Of the menus of layers and clips. */
export class ContextMenuBuilder extends BaseBuilder {
  protected readonly _name: string = 'ContextMenuBuilder'

  /**
   * Reads just these fields of the item. Others, such as the shortcut and variant that the dock
   * uses, have no effect in a menu.
   */
  override Button(id: string, { label, tooltip, onClick, icon, isDisabled, isLoading }: ButtonItem): void {
    // Without a tooltip text the wrapper stays but shows nothing.
    const hint = this._translateLabel(tooltip)
    this._push({
      id,
      type: 'Button',
      focusable: !isDisabled,
      node: (
        <Menu.Item>
          <ConditionalTooltip label={hint} showTooltip={!!hint}>
            <Button
              name={`${this.name}-Button-${id}`}
              variant="plain"
              isDisabled={isDisabled}
              isLoading={isLoading}
              icon={icon && <CustomIcon customIcon={icon} iconSize="normal" />}
              onClick={onClick}
              // The row or clip below would take it for a press of its own.
              onPointerUp={(event) => event.stopPropagation()}
            >
              {this._translateLabel(label)}
            </Button>
          </ConditionalTooltip>
        </Menu.Item>
      ),
    })
  }
}

/**
 * From here on each class differs from ExperimentalBuilder by its name alone, so a change of
 * behaviour for all of them belongs in that class.
 */
export class ExperimentalCanvasBarBuilder extends ExperimentalBuilder {
  protected readonly _name: string = 'experimental.CanvasBarBuilder'
}

export class ExperimentalDockBuilder extends ExperimentalBuilder {
  protected readonly _name: string = 'experimental.DockBuilder'
}

export class ExperimentalInspectorBarBuilder extends ExperimentalBuilder {
  protected readonly _name: string = 'experimental.InspectorBarBuilder'
}

export class ExperimentalNavigationBarBuilder extends ExperimentalBuilder {
  protected readonly _name: string = 'experimental.NavigationBarBuilder'
}
