/*
 * Lays the same goods out in three grids that differ in minimum column width, column limit and
 * gap.
 */
import { Card, Grid, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const GOODS = ['Rice', 'Beans', 'Maize flour', 'Cooking oil, three litres', 'Sugar'];

export function Page() {
  return (
    <>
      <Sample name="Up to four columns of at least 240">
        <Grid>{cards()}</Grid>
      </Sample>
      <Sample name="Up to two columns of at least 140">
        <Grid minColumnWidth={140} maxColumns={2}>
          {cards()}
        </Grid>
      </Sample>
      <Sample name="Up to six columns of at least 90, close together">
        <Grid minColumnWidth={90} maxColumns={6} gap={1}>
          {cards()}
        </Grid>
      </Sample>
    </>
  );
}

/**
 * Page can call this although it is defined further down, because the call happens on render,
 * after the module has been evaluated.
 */
const cards = () =>
  GOODS.map((name) => (
    <Card key={name} padding="sm">
      <ThemedText>{name}</ThemedText>
    </Card>
  ));
