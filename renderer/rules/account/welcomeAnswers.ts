// What the first run asks about the person. Preferences keep these very texts.

export const useCaseChoices: readonly string[] = [
  'Ads in many sizes',
  'Social posts and thumbnails',
  'Product and catalog images',
  'App store or launch graphics',
  'Presentations',
  'Print',
  'Designs for clients',
  'Just exploring',
]

export const heardFromChoices: readonly string[] = [
  'AI assistant',
  'Friend or colleague',
  'X',
  'LinkedIn',
  'Reddit',
  'YouTube',
  'Instagram',
  'Google Search',
  'Other',
]
