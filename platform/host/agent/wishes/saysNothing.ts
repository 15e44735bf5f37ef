/** What is said for politeness, or to tell what one thinks of the design. */
const filling =
  /(?<!\p{L})(?:please|thanks?|thank you|can|could|would|you|we|i|it|its|it’s|it's|this|that|the|a|an|to|for|of|my|our|me|us|be|is|are|was|like|love|want|need|have|great|nice|good|perfect|fine|lovely|cool|ok(?:ay)?|yes|no|hi|hello|hey|well|also|too|just|now|so|and|but|with|in|on|at|as|same|layout|rest|stays?|keeps?|bleibt|really|very|much|a bit|bit|little|lot|way|looks?|looking|design|instead|again|more|maybe|let’s|let's|make|use|change|do|give|set|better|nope|besser|continue|go on|next|stop|wait|oops|oh|halt|warte|bitte|danke|nein|ja|weiter|dir|dich|kannst|könntest|du|wir|ich|es|das|der|die|den|ein(?:e[nrms]?)?|mir|uns|ist|sind|schön|super|gut|toll|prima|passt|auch|noch|jetzt|mal|und|aber|mit|im?|auf|zu[mr]?|mach(?:e|st)?|nimm|nutze|ändere|sehr|viel|bisschen|etwas|sieht|aus|statt(?:dessen)?|colou?rs?|farben?|everything|all|alles)(?!\p{L})/giu

/** Whether nothing is left to be understood. */
export const saysNothing = (text: string): boolean => !/\p{L}/u.test(text.replace(filling, ''))
