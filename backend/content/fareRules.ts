import { formatChangeFee } from '../sales/changeFees';
import type { Currency } from '../sales/money';
import type { LocalizedText } from './language';

/** Paragraphs are separated by "<br>". */
export const getFareRules = (currency: Currency): LocalizedText => ({
  es: [
    'Tu tarifa es personal: el boleto no puede pasar a otra persona.',
    `La tarifa Básica no permite cambios. Las demás permiten cambios antes de la salida: pagas la diferencia de tarifa y un cargo por persona de ${formatChangeFee('domestic', currency)} dentro de México o ${formatChangeFee('international', currency)} en los demás vuelos.`,
    'Si tu viaje empieza en Estados Unidos y va a México, el primer cambio no tiene cargo.',
    'Las tarifas Flex permiten cambios sin cargo y reembolso hasta la salida.',
    'Si no te presentas al primer vuelo, los siguientes se cancelan, a menos que avises antes de la salida.',
    'Puedes cancelar sin costo durante las 24 horas siguientes a la compra, si el vuelo sale al menos 7 días después.',
  ].join('<br>'),
  en: [
    "Your ticket can't be transferred to another person.",
    `The Basic fare allows no changes. All others can be changed before departure: you pay the fare difference and a fee per person of ${formatChangeFee('domestic', currency)} within Mexico or ${formatChangeFee('international', currency)} on other flights.`,
    'If your trip begins in the United States and goes to Mexico, the first change has no fee.',
    'Flex fares can be changed without a fee and refunded until departure.',
    'If you miss your first flight the next ones are canceled, unless you tell us before departure.',
    'You can cancel for free within 24 hours of buying if the flight leaves at least 7 days later.',
  ].join('<br>'),
});
