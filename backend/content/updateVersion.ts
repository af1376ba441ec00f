import type { Language } from './language';

export function updateVersion(language: Language) {
  const isSpanish = language === 'es';
  return {
    forceUpdateLater: 'true',
    iconLogo: '/sites/default/files/app-icon.png',
    title: isSpanish ? 'Hay una versión nueva' : 'A new version is ready',
    subtitle: isSpanish ? 'Esto es lo que trae:' : "Here's what's new:",
    updateText: isSpanish ? 'Actualizar' : 'Update',
    updateLaterText: isSpanish ? 'Más tarde' : 'Later',
    news: [
      {
        icon: '/sites/default/files/icon-clock.png',
        title: isSpanish ? 'Cambios al momento' : 'Changes as they happen',
        description: isSpanish
          ? 'Ves cada cambio de puerta en cuanto ocurre.'
          : 'You see every gate change as it happens.',
      },
      {
        icon: '/sites/default/files/icon-seat.png',
        title: isSpanish ? 'Un mapa de asientos más claro' : 'A clearer seat map',
        description: isSpanish
          ? 'El mapa muestra qué incluye cada fila.'
          : 'The map shows what each row includes.',
      },
    ],
  };
}
