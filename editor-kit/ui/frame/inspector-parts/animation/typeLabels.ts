import type { Translate } from 'editor-kit/ui/translations'

const kindOf = (type: string) => type.slice(type.lastIndexOf('/') + 1)

/** The name of an animation's type; one that has none shows its kind as it is. */
export function animationTypeLabel(t: Translate, type: string): string {
  const kind = kindOf(type)
  return t(`property.animation.${kind}`, { defaultValue: kind })
}

export function transitionTypeLabel(t: Translate, type: string): string {
  const kind = kindOf(type)
  return t(`libraries.zv.zelvan.transitions.${kind === 'fade' ? 'color-fade' : kind}`, { defaultValue: kind })
}
