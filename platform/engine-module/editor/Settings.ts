import type { SettingType } from 'editor-kit/module'
import { sameValue } from '../document'
import type { Events } from '../frame'
import { Failure } from '../native/Failure'
import { fittedValue } from '../properties'
import { type Setting, type SettingKey, type SettingValue, settings } from './settingsTable'

/** Where the engine is at home: a scene neither tells it nor changes it. */
const isOfScenes = (key: string) => key !== 'basePath'

/** The engine's settings. They are no part of the scene, and no undo touches them. */
export class Settings {
  private readonly values = new Map<string, unknown>()
  private readonly events: Events

  constructor(events: Events) {
    this.events = events
  }

  get<Key extends SettingKey>(key: Key): SettingValue<Key> {
    return (this.values.has(key) ? this.values.get(key) : settings[key].initial) as SettingValue<Key>
  }

  set<Key extends SettingKey>(key: Key, value: SettingValue<Key>): void {
    if (sameValue(this.get(key), value)) return
    this.values.set(key, value)
    this.events.settings.announce()
  }

  /** For callers who name the kind of value with the key. */
  read(key: string, type: SettingType): unknown {
    return this.get(this.check(key, type))
  }

  write(key: string, type: SettingType, value: unknown): void {
    const known = this.check(key, type)
    this.set(known, fittedValue(key, settings[known], value) as SettingValue<typeof known>)
  }

  /** Those of a saved scene. What this version doesn't know, or knows as something else, is left out. */
  takeOver(saved: Readonly<Record<string, unknown>>): void {
    for (const [key, value] of Object.entries(saved)) {
      if (!Object.hasOwn(settings, key) || !isOfScenes(key)) continue
      try {
        this.write(key, this.describe(key).type, value)
      } catch {}
    }
  }

  private check(key: string, type: SettingType): SettingKey {
    const setting = this.describe(key)
    if (setting.type !== type) throw new Failure(`The setting "${key}" is of type ${setting.type}, not ${type}.`)
    return key as SettingKey
  }

  describe(key: string): Setting {
    if (!Object.hasOwn(settings, key)) throw new Failure(`There is no setting "${key}".`)
    return settings[key as SettingKey]
  }

  /** Those that were changed, for a scene text. */
  changed(): readonly (readonly [key: SettingKey, value: unknown])[] {
    return (Object.keys(settings) as SettingKey[])
      .filter((key) => this.values.has(key) && isOfScenes(key))
      .map((key) => [key, this.values.get(key)])
  }
}
