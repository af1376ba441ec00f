import { convertFields } from './convertFields';

test('digits become texts in a terminal and numbers in an amount, and other texts stay', () => {
  const response = {
    segments: [{ boardingTerminal: 2, aircraftType: 789, arrivalTerminal: 'T1', capacity: 160 }],
    currency: { total: '648.00', base: '', totalTax: 89, taxDetails: { TUA: '23.5' } },
    seats: { highestDaZaviPrice: '690', pointsToNextTier: '0', farelogixPrice: '12.50' },
    ticketNumber: '1390000000001',
    referenceNumbers: [{ referenceNumber: 18214665457 }],
    giftCard: { cardCode: 100356000010123 },
  };
  expect(convertFields(response)).toEqual({
    segments: [
      { boardingTerminal: '2', aircraftType: '789', arrivalTerminal: 'T1', capacity: 160 },
    ],
    currency: { total: 648, base: '', totalTax: 89, taxDetails: { TUA: 23.5 } },
    seats: { highestDaZaviPrice: 690, pointsToNextTier: 0, farelogixPrice: '12.50' },
    ticketNumber: '1390000000001',
    referenceNumbers: [{ referenceNumber: '18214665457' }],
    giftCard: { cardCode: '100356000010123' },
  });
});
