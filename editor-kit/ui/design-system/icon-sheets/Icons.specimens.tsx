/*
 * Builds a specimen state for the loading ring and for each general and file icon, which appears
 * side by side at three sizes.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Icon } from '../icon'
import { EditorLoadingSymbol, FileIconSprite } from '.'
import { fileIcons, generalIcons } from './drawings'

/**
 * Icons of plugins are not among these names.
 */
const names = [...Object.keys(generalIcons), ...Object.keys(fileIcons)]

/**
 * The ring's symbol must stand beside the icon that refers to it.
 */
export default {
  part: 'Icons',
  states: {
    'the ring of an editor that loads': (
      <>
        <FileIconSprite />
        <EditorLoadingSymbol />
        <Icon icon="@zelvan/EditorProgress" width={192} height={192} />
      </>
    ),
    ...Object.fromEntries(
      names.map((name) => [
        name,
        <div key={name} style={{ display: 'flex', alignItems: 'end', gap: 6 }}>
          {[16, 24, 48].map((size) => (
            <Icon key={size} icon={`@zelvan/${name}`} width={size} height={size} />
          ))}
        </div>,
      ]),
    ),
  },
} satisfies Specimens
