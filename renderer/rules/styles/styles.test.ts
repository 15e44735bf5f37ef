import type { Design, DesignTab, StyleProgress } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { brandFileUrl, inkLogoUrl, normalizeHexColor, styleUsageText, tabStyleRef } from './styles'
import { styleTabPanels } from './styleTabPanels'

test.each([
  [' #ABC ', '#aabbcc'],
  ['rgb(300, 0, 16)', '#ff0010'],
  ['rgb( 1 2 3 )', '#010203'],
  ['rgba(1, 2, 3, 0.5)', null],
  ['#abcd', null],
  [undefined, null],
])('the colour %s is %s', (text, color) => {
  expect(normalizeHexColor(text)).toBe(color)
})

test('a logo’s address names its file and its ink', () => {
  const src = brandFileUrl('s', 'logos/dark & light.svg')
  expect(src).toBe('brisel://brand/s/logos/dark%20%26%20light.svg')
  expect(inkLogoUrl(src, '#FFF')).toBe(`${src}?ink=ffffff`)
  expect(inkLogoUrl(src, 'canvastext')).toBe(src)
})

const design = (more: Partial<Design>): Design => ({ id: 'd', title: '', revision: 1, ...more })
const using = (id: string): DesignTab => ({ id, kind: 'design', designBrandId: 's' })

test('a style tells how many tabs use it', () => {
  const active = design({ tabs: [using('a')] })
  const other = design({ id: 'e', tabs: [using('b'), { ...using('c'), closedAt: 1 }] })
  expect(styleUsageText('s', active, [active, other])).toBe('Used by 1 tab here · 2 designs in all')
  expect(styleUsageText('s', null, [other])).toBe('Used by 1 design')
  expect(styleUsageText('s', active, [])).toBe('Used by 1 tab here · 1 design in all')
  expect(styleUsageText('x', active, [other])).toBeNull()
})

test('a tab applies its own style, as the active design has it now', () => {
  const styles = [{ id: 's', name: 'S', snapshot: 'v2', updatedAt: 7 }]
  const opened = design({ workingTabId: 'a', designBrandId: 'gone' })
  expect(tabStyleRef(styles, design({ tabs: [using('a')] }), opened)).toEqual({ id: 's', name: 'S', version: 'v2:7' })
  expect(tabStyleRef(styles, null, opened)).toBeNull()
  expect(tabStyleRef(styles, null, design({ designBrandId: 's', brandKitId: 's' }))).toBeNull()
})

const talk = (content: string) => design({ kind: 'brand', messages: [{ role: 'user', content }] })
test.each<[string, Design, StyleProgress | undefined, string]>([
  ['a style with nothing read yet', talk('Make me a style'), { extracting: true }, ''],
  ['a style with a website on its way', talk('Ours is brisel.test.'), { extracting: true }, 'panel style'],
  ['a style with a part found', talk(''), { parts: { logo: 'found' } }, 'panel style'],
  [
    'a design before its first build',
    design({ workflowPhase: 'working', config: {} as never }),
    undefined,
    'panel warm',
  ],
  ['a design with a scene', design({ scene: 's' }), undefined, 'panel editor'],
  ['a design whose file is in the trash', design({ designTrashedAt: 1 }), undefined, 'panel'],
  ['a conversation only', design({}), undefined, ''],
])('%s', (_, shown, progress, open) => {
  const panels = Object.entries(styleTabPanels(shown, progress))
  expect(panels.flatMap(([name, on]) => (on ? [name] : [])).join(' ')).toBe(open)
})
