import type { TextVerticalAlignment } from 'editor-kit/module'
import type { ButtonChoice } from 'editor-kit/ui/frame'

/** Where a text stands in its frame or, on a path, at the line. */
export const verticalAlignments = [
  {
    value: 'Top',
    name: 'alignTextTop',
    icon: '@zelvan/TextAlignTop',
    label: 'property.textAlignment.vertical.top',
  },
  {
    value: 'Center',
    name: 'alignTextVerticalCenter',
    icon: '@zelvan/TextAlignMiddle',
    label: 'property.textAlignment.vertical.center',
  },
  {
    value: 'Bottom',
    name: 'alignTextBottom',
    icon: '@zelvan/TextAlignBottom',
    label: 'property.textAlignment.vertical.bottom',
  },
] as const satisfies readonly ButtonChoice<TextVerticalAlignment>[]
