/**
 * Every part of the editor's interface in all its states, themes side by side, and what the studio adds to them: the place where
 * parts are made and looked at. It is no part of the product. `?part=Button&scale=large&themes=dark&locale=de` narrows it.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { concreteThemes, type Scale, scales, type ThemeSetting } from 'editor-kit/ui/design-system'
import { mountParts } from 'editor-kit/ui/testing/mountParts'
import './parts.css'
import { SpecimenSheet } from './SpecimenSheet'
import type { Specimens } from './Specimens'

/**
 * With `eager` the record holds the loaded modules themselves, not functions that load them. Vite
 * reads the patterns while building, so they must stay literals.
 */
const found = import.meta.glob<{ default: Specimens }>(
  ['../../editor-kit/ui/**/*.specimens.tsx', '../../renderer/**/*.specimens.tsx'],
  { eager: true },
)
const all = Object.values(found)
  .map((module) => module.default)
  .sort((a, b) => a.part.localeCompare(b.part))

const chosen = new URLSearchParams(location.search)
const scale = (chosen.get('scale') ?? 'normal') as Scale
/**
 * `themes=dark,light` gives two columns in that order.
 */
const themes = (chosen.get('themes')?.split(',') ?? concreteThemes) as ThemeSetting[]
const locale = chosen.get('locale') ?? 'en'
const names = chosen.get('part')
/**
 * Names must match in full, and `part=Button,Slider` shows both. A missing or empty parameter
 * shows every part.
 */
const shown = all.filter(({ part }) => !names || names.split(',').includes(part))

const header = document.body.appendChild(document.createElement('header'))
// `choice` reads `chosen`, so the header can only be built after the address has been parsed.
header.append(
  choice('part', ['', ...all.map(({ part }) => part)]),
  choice('scale', scales),
  choice('themes', ['', ...concreteThemes]),
  choice('locale', ['en', 'de']),
)
const main = document.body.appendChild(document.createElement('main'))
const engine = await TrelvoEngine.init({ baseURL: './assets/' })
// The columns are mounted one after another with the same engine, in the order of `themes`.
for (const theme of themes) {
  const column = main.appendChild(document.createElement('section'))
  const parts = await mountParts(column, { theme, scale, locale, engine })
  parts.draw(<SpecimenSheet specimens={shown} title={String(theme)} />)
}
// Set after the last column's `draw` call, so a script can wait for this attribute.
document.body.dataset.ready = 'true'

function choice(name: string, values: readonly string[]): HTMLElement {
  const label = document.createElement('label')
  const select = document.createElement('select')
  label.append(`${name} `, select)
  // Without a parameter no option matches, and the browser selects the first one: `en` for the
  // locale.
  for (const value of values) select.add(new Option(value || 'all', value, false, value === chosen.get(name)))
  select.addEventListener('change', () => {
    if (select.value) chosen.set(name, select.value)
    else chosen.delete(name)
    // Assigning the query loads the page again, so the whole module runs anew and nothing is
    // updated in place.
    location.search = chosen.toString()
  })
  return label
}
