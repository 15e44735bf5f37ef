/*
 * Shows two lists side by side in meaning: one with a button as its header, the other active as a
 * whole with a link as its header. Between them they cover active and disabled entries, and
 * entries with and without a menu.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Icon } from '../icon'
import { TreeView } from '.'

/**
 * One element used in three entries. React mounts it separately in each, so every menu opens and
 * closes by itself. Choosing Rename only closes the menu.
 */
const menu = (
  <TreeView.Menu ariaLabel="Options">
    {({ onMenuClose }) => (
      <TreeView.MenuItem>
        <Button variant="plain" icon="@zelvan/Rename" onClick={onMenuClose}>
          Rename
        </Button>
      </TreeView.MenuItem>
    )}
  </TreeView.Menu>
)

export default {
  part: 'TreeView',
  states: {
    places: (
      <div style={{ width: 240 }}>
        <TreeView>
          <TreeView.HeaderButton>
            <TreeView.HeaderIcon>
              <Icon icon="@zelvan/Library" />
            </TreeView.HeaderIcon>
            Library
          </TreeView.HeaderButton>
          <TreeView.ItemButton icon="@zelvan/Image" menu={menu} isActive>
            Pictures
          </TreeView.ItemButton>
          <TreeView.ItemLink icon="@zelvan/Video" menu={menu} href="#films">
            Films
          </TreeView.ItemLink>
          <TreeView.ItemButton icon="@zelvan/Audio" disabled>
            Sounds
          </TreeView.ItemButton>
        </TreeView>
        <TreeView isActive>
          <TreeView.HeaderLink href="#styles" menu={menu} isActive>
            Styles
          </TreeView.HeaderLink>
          <TreeView.ItemButton icon="@zelvan/Typeface">Typefaces</TreeView.ItemButton>
        </TreeView>
      </div>
    ),
  },
} satisfies Specimens
