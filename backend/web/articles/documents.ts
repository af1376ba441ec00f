import { appText } from '../../content/bundles';
import { type Article, article } from './article';

export const documentArticles: Article[] = [
  article(
    'documentos-de-viaje travel-documents documentos-migratorios migration-documents',
    ['Documentos de viaje', 'Travel documents'],
    `## Dentro de México

Una identificación oficial con foto: credencial para votar, pasaporte o licencia. Los menores, su acta de nacimiento.

## A otros países

Pasaporte vigente para todos, también los bebés. Llévalo también para cruzar a pie el puente del aeropuerto de Tijuana. Muchos países piden que le queden seis meses. Los menores mexicanos, o que viven en México, necesitan un permiso para salir sin su mamá, su papá o su tutor; con uno de ellos basta. El permiso va firmado ante notario o lo da el Instituto Nacional de Migración. Si son de otro país, pregunta ahí a migración: algunos piden permiso aunque viajen con uno de sus padres.

| Destino | Además del pasaporte, si vas de visita |
| --- | --- |
| [Estados Unidos](requisitos-estados-unidos) | Visa o permiso ESTA |
| Canadá | Permiso eTA o visa |
| [Cuba](consejos-y-requisitos-para-viajar-a-cuba) | Tarjeta de turista, seguro médico y declaración D'Viajeros |
| Europa | Boleto de regreso, reservación de hotel y, según tu nacionalidad, visa |
| Reino Unido | Boleto de regreso, reservación de hotel y permiso ETA o visa |
| Corea | Permiso K-ETA, según tu nacionalidad |

¿Vas a otro país, o de visita a México? Pregunta en su consulado si necesitas visa.

Al hacer check-in, la app te pide los datos de tu pasaporte y, para Estados Unidos y Canadá, los de tu visa o permiso. Lo demás no lo revisa: llévalo contigo.`,
    `## Within Mexico

An official ID with a photo: a voter card, passport or driver's license. For children, their birth certificate.

## To other countries

A valid passport for everyone, infants too. You also need it to walk across the border bridge at Tijuana airport. Many countries want it to be valid for six more months. Children who are Mexican or live in Mexico need a permit to leave it, unless a parent or guardian travels with them; one is enough. The permit is signed before a notary or by the National Migration Institute. For children from other countries, ask the immigration office there: some want a permit even if one parent travels with them.

| Destination | Besides the passport, visitors need |
| --- | --- |
| [United States](usa-requirements) | Visa or ESTA |
| Canada | eTA or visa |
| [Cuba](consejos-y-requisitos-para-viajar-a-cuba) | Tourist card, medical insurance and D'Viajeros declaration |
| Europe | Return ticket, hotel booking and, depending on your nationality, a visa |
| United Kingdom | Return ticket, hotel booking and an ETA or visa |
| Korea | K-ETA, depending on your nationality |

Going to another country, or visiting Mexico? Ask its consulate whether you need a visa.

At check-in the app asks for the details of your passport and, for the United States and Canada, of your visa or permit. It doesn't check the rest: bring it with you.`,
  ),
  article(
    'requisitos-estados-unidos usa-requirements',
    ['Para entrar a Estados Unidos', 'To enter the United States'],
    `- **Pasaporte** vigente durante toda tu estancia.
- **Visa** o permiso ESTA, según tu nacionalidad.
- **Dirección** donde pasas la primera noche.
- **Contacto de emergencia** que no viaje contigo, si quieres darlo.
- Tu nombre, fecha de nacimiento y sexo, tal como están en tu pasaporte: los pide el programa Secure Flight.

Llega **3 horas antes**. Si la app no te dio tu pase de abordar, lo recibes en el mostrador, donde revisamos tus documentos.

## Prueba de salud

Solo si la app te la pide al hacer check-in. ${appText('NATIVE_ATTESTATION_REQUIREMENTS', 'es')}`,
    `- **Passport** that is valid for your whole stay.
- **Visa** or ESTA, depending on your nationality.
- **Address** where you spend the first night.
- **Emergency contact** who doesn't travel with you, if you wish to give one.
- Your name, date of birth and sex as they appear in your passport: the Secure Flight program asks for them.

Arrive **3 hours early**. If the app gave you no boarding pass, you get it at the counter, where we check your documents.

## Proof of health

Only if the app asks for it at check-in. ${appText('NATIVE_ATTESTATION_REQUIREMENTS', 'en')}`,
  ),
  article(
    'consejos-y-requisitos-para-viajar-a-cuba',
    ['Para viajar a Cuba', 'Traveling to Cuba'],
    `- **Tarjeta de turista**, si no tienes pasaporte cubano: cuesta $450 y la venden en el mostrador. Es válida por 90 días.
- **Si naciste en Cuba:** casi siempre debes entrar con pasaporte cubano, aunque tengas otra nacionalidad. Pregunta en su consulado.
- **Seguro médico:** lleva impresa tu póliza.
- **Declaración D'Viajeros:** llénala en línea en los 7 días antes de tu vuelo.
- **Motivo del viaje:** la ley de Estados Unidos permite 12. Debes decir el tuyo si eres de ese país o vives ahí, si sales de ahí o si viajas para una empresa suya.
- **Pase de regreso:** en La Habana no sirve en el teléfono. Pídelo impreso en el mostrador.

Lleva efectivo. Las tarjetas de bancos de Estados Unidos no funcionan en la isla.`,
    `- **Tourist card**, unless you have a Cuban passport: it costs $450 and is sold at the counter. It's valid for 90 days.
- **If you were born in Cuba:** you almost always have to enter on a Cuban passport, even if you are a citizen of another country. Ask its consulate.
- **Medical insurance:** bring your policy on paper.
- **D'Viajeros declaration:** fill it in online in the 7 days before your flight.
- **Reason for your trip:** US law allows 12. You have to state yours if you are a citizen or resident of the United States, set out from there, or travel for a company from there.
- **Boarding pass home:** Havana doesn't accept it on a phone. Ask for a printed one at the counter.

Bring cash. Cards from US banks don't work on the island.`,
  ),
  article(
    'salud-e-higiene health-and-sanitization',
    ['Salud a bordo', 'Health on board'],
    `El aire de la cabina se renueva por completo cada tres minutos y pasa por filtros como los de un quirófano. Limpiamos mesas, cinturones y baños entre vuelo y vuelo.

Si te sientes mal antes de viajar, quédate en casa y llámanos antes de la salida: te decimos qué permite tu tarifa, y tus siguientes vuelos no se cancelan.`,
    `All the air in the cabin is renewed every three minutes and passes through filters like those of an operating room. We clean tables, seat belts and restrooms between flights.

If you feel ill before your trip, stay at home and call us before departure: we tell you what your fare allows, and your next flights aren't canceled.`,
  ),
];
